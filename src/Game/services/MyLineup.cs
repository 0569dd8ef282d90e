namespace system.lineup;

/// <summary>The game's adverts: one at each start.</summary>
public class MyLineup : LineupManager
{
    public new static MyLineup GetInstance() => (MyLineup)(instance_ ??= new MyLineup());

    public void Start() => Start(1);
}
