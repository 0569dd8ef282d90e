using ruvod.vavoz.ad;

namespace ruvod.vavoz.form;

// What is painted under and over the surfaces, whatever forms are open.
public partial class FormManagerBase
{
    FormBase? printForm_;

    /// <summary>A form outside the stack, for developers: it is drawn over all others and never updated.</summary>
    public void SetPrintForm(FormBase? form)
    {
        if (printForm_ != null) DoMethod(printForm_, CallMethodType.Finish, null);
        printForm_ = form;
        if (form != null) DoMethod(form, CallMethodType.Init, null);
    }

    public void DrawPrintForm(Graphics g)
    {
        if (printForm_ == null) return;
        g.SetOrigin(0, 0);
        g.ClearClip();
        try
        {
            DoMethod(printForm_, CallMethodType.Draw, g);
        }
        catch (Exception e)
        {
            Log.Info(e);    // a tool of developers doesn't stop the game
        }
    }

    /// <summary>The desktop shop's edition has a ground of its own around the game.</summary>
    static void DrawUnderSurfaces(Graphics g)
    {
        if (Config.APPLI_TYPE != Config.APPLITYPE_STEAM || Dovezudu.SteamBg.GetSprite(0, 0) is not { } cell) return;
        int width = Math.Max(1, cell[Seb.SP_W]), height = Math.Max(1, cell[Seb.SP_H]);
        for (int y = 0; y < Machine.Current.Height; y += height)
            for (int x = 0; x < Machine.Current.Width; x += width) Dovezudu.SteamBg.Draw(g, x, y);
    }

    void DrawOverSurfaces(Graphics g)
    {
        DrawPrintForm(g);
        InterstitialAd.DrawLoading(g);
    }
}
