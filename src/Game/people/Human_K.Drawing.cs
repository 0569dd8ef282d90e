namespace game_lumo;

public partial class Human_K
{
    public void Draw(Graphics g) => throw new NotImplementedException();
}
