namespace form;

/// <summary>The sky over the site where the store will stand.</summary>
public partial class BootForm() : MyFormBase(AppData.FORMID_BOOT)
{
    static readonly int Sky = Graphics.GetColorOfRGB(116, 191, 238);

    public override void Draw(Graphics g) => g.FillRect(0, 0, view_.GetGameWidth(), view_.GetGameHeight(), Sky);
}
