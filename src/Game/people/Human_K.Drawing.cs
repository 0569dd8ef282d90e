namespace game_lumo;

public partial class Human_K
{
    public void Draw(Graphics g) => throw new NotImplementedException();
    public void Draw_efGage(Graphics g, int dx, int dy) => throw new NotImplementedException();
    public void Draw_efHeart(Graphics g, int dx, int dy) => throw new NotImplementedException();
}
