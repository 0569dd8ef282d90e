namespace data_lumo;

// Nothing calls these.
public partial class PlayerData
{
    // Numbers with commas, in the plain digits.
    public void DrawNumImage_commnma(Graphics g, long value, int dx2, int dy) =>
        apdat_.DrawNumImageCoommnma(g, AppData.RESCOM2_SEB_NUMBER00, value, dx2, dy, 0, Graphics.ANCHOR_RIGHT);

    public void DrawMoneyNumImage_commnma(Graphics g, long value, int dx2, int dy) =>
        apdat_.DrawMoneyNumImageCoommnma(g, AppData.RESCOM2_SEB_NUMBER00, value, dx2, dy, 0, Graphics.ANCHOR_RIGHT);

    public void SetFlgStore(int chipModel_id) => chipModel_store[chipModel_id] = true;
    public void SetFlgSpFloor(int spFloor_id) => spFloor_store[spFloor_id] = true;
    public void SetFlgItem(int item_id) => item_store[item_id] = true;
}
