namespace game_lumo;

public partial class HumanManager
{
    public void Draw(Graphics g) => throw new NotImplementedException();

    /// <summary>Enters a walker for this picture.</summary>
    public void Insert_customerObj(int index, int dy) => throw new NotImplementedException();

    /// <summary>Who stands further back is drawn first.</summary>
    public void Sort_zSortObj() => throw new NotImplementedException();
    public void Draw_zSortObj(Graphics g) => throw new NotImplementedException();
}
