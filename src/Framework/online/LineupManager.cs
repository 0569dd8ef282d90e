namespace ruvod.vavoz.system.lineup.ui;

public class LineupManager
{
    public static LineupManager? instance_ { get => Only<LineupManager>.Value; set => Only<LineupManager>.Value = value; }
    public void Init() => throw new NotImplementedException();
    public void Load(byte[] data) => throw new NotImplementedException();
    public byte[] Write() => throw new NotImplementedException();
    public void Start(int num) => throw new NotImplementedException();
    public bool CheckShowableLineup() => throw new NotImplementedException();
}
