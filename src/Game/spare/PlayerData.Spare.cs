namespace data_lumo;

public partial class PlayerData
{
    // Numbers with commas, in the plain digits. Nothing calls these.
    public void DrawNumImage_commnma(Graphics g, long value, int dx2, int dy) =>
        apdat_.DrawNumImageCoommnma(g, AppData.RESCOM2_SEB_NUMBER00, value, dx2, dy, 0, Graphics.ANCHOR_RIGHT);

    public void DrawMoneyNumImage_commnma(Graphics g, long value, int dx2, int dy) =>
        apdat_.DrawMoneyNumImageCoommnma(g, AppData.RESCOM2_SEB_NUMBER00, value, dx2, dy, 0, Graphics.ANCHOR_RIGHT);
}
