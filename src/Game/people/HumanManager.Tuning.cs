namespace game_lumo;

// How fast people are and what they like. Rows of three are for one-time customers, regulars and clerks.
public partial class HumanManager
{
    /// <summary>By day: speeds in global units a step; steps a picture of the walk.</summary>
    public static readonly float[] human_vx = [16, 22, 10], V_ELSE = [10, 15, 8], V_TENANT_IN = [11, 15, 8], V_TENANT_OUT = [3.5f, 3.5f, 3.5f];
    public static readonly int[] V_ANIME_TIME = [6, 4, 6];

    /// <summary>The same when it is time to go home.</summary>
    public static readonly float[]
        night_human_vx = [45, 45, 45], night_V_ELSE = [40, 40, 40], night_V_TENANT_IN = [40, 40, 40], night_V_TENANT_OUT = [10, 10, 10];
    public static readonly int[] night_V_ANIME_TIME = [6, 4, 6];

    /// <summary>Steps for changing the floor.</summary>
    public static readonly int[]
        time_stair1 = [25, 20, 25], time_stair2 = [25, 20, 25], time_escalator = [15, 15, 15], time_elevator = [5, 5, 5],
        night_time_stair1 = [10, 10, 10], night_time_stair2 = [10, 10, 10], night_time_escalator = [8, 8, 8], night_time_elevator = [2, 2, 2];

    /// <summary>The lines on which people walk, and where they step out of a shop: depths in percent, from the back wall forward.</summary>
    public static readonly int[] eva_moveLine = [15, 50, 33];
    public const int tenantOut_stopDis = 35;

    /// <summary>Speech balloons: height above the person, steps shown and before that.</summary>
    public const int fukidashi_h = 6, fukidashi_time_min = 16, fukidashi_time_max = 20, fukidashi_wait_min = 5, fukidashi_wait_max = 7;

    /// <summary>Percent who go on to another shop, and who head for one on sale.</summary>
    public static readonly int[] HASHIGO_RATE = [75, 95, 100];
    public const int DECIDE_SALETENANT_RATE = 40;

    /// <summary>1: whoever goes on to another shop counts as being on the way home.</summary>
    public static int hashigo_route;

    /// <summary>A shop's weight grows by this when it is the first, second or third liking.</summary>
    public static readonly float[] hobby_rate = [5, 4, 3];

    /// <summary>Lowest and highest row of each clerk's round.</summary>
    public static readonly int[][] CLERK_MOVE_FLOOR = [[13, 16], [9, 12], [5, 8], [2, 4]];

    /// <summary>Most customers that one vehicle brings.</summary>
    public const int MAX_FROM_TRAIN = 10, MAX_FROM_BUS = 5, MAX_FROM_HELI = 15;

    /// <summary>Ten times the shops visited, and the trips they belong to.</summary>
    public static readonly int[] SUM_HASHIGO = new int[3], NUM_HASHIGO_CUSTOMER = new int[3];
}
