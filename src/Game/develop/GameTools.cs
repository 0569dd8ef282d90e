namespace game_lumo;

/// <summary>What developers of this game have beyond those of any other.</summary>
public class GameTools : DeveloperTools
{
    public GameTools(IReadOnlyDictionary<string, string> words) : base(words)
    {
        // Keys switch these; the next program begins without them.
        MyConfig.DEBUG_CMD_TEMP = 0;
        MyConfig.SHOW_PROC_TIMIE = MyConfig.SHOW_PROC2 = false;
        // A recorded run begins with the numbers that it will begin with when it is played.
        (GameUtil.random, Lib.random_) = (new(), new());
    }
}
