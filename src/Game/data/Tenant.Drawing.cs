namespace data_lumo;

public partial class Tenant
{
    public void Draw(Graphics g, int dx2, int dy, int address_x, int address_y) => throw new NotImplementedException();
    public void Draw_road(Graphics g, int dx2, int dy, int floor) => throw new NotImplementedException();
    public void Draw_buildRect(Graphics g, int dx2, int dy) => throw new NotImplementedException();
    public void Draw_activeObj(Graphics g, int dx2, int dy, int address_x, int address_y) => throw new NotImplementedException();
    public void Draw_stepZSort(Graphics g, int dx2, int dy, int address_x, int address_y) => throw new NotImplementedException();
    public void Draw_money(Graphics g, int dx2, int dy) => throw new NotImplementedException();
    public void Draw_tf(Graphics g, int dx2, int dy) => throw new NotImplementedException();
    public void Draw_DepartPartsSide(Graphics g, int dx2, int dy) => throw new NotImplementedException();
    public void Draw_DepartPartsRoofTop(Graphics g, int dx2, int dy) => throw new NotImplementedException();
    public static void Draw_buildRoad(Graphics g, ChipModel model, int dx2, int dy) => throw new NotImplementedException();
    public static void Draw_buildRoadLine(Graphics g, int dx2, int dy, int id) => throw new NotImplementedException();
}
