namespace game_lumo;

// What the developers' keys on the pad have switched.
public partial class GameTools
{
    /// <summary>Their keys are folded away, with all figures over the picture.</summary>
    public bool hide_;

    /// <summary>Their keys are gone, until a key for the pad's mode is held again.</summary>
    public bool hideDebugButton_;

    /// <summary>Touch areas and the last touch are shown.</summary>
    public bool visibleTouchRange_;

    /// <summary>The view is only as high as the game was laid out for.</summary>
    public bool layoutMode_;

    public int optionPage_;

    /// <param name="room">Pixels that the pad leaves to the view.</param>
    public int GetViewHeight(int room)
    {
        if (!layoutMode_ || SurfaceManager.gpad_.mode_ == GamePad.MODE_OVERLAP) return room;
        int height = (int)(SurfaceManager.view_.scaleRatio_ * IApplication.GetCurrentApp().GetViewport()[1] / 100 + 0.01f);
        return height > 0 && height < room ? height : room;
    }
}
