namespace game_lumo;

/// <summary>The door of an elevator on one floor. It opens for people who wait there and for riders who arrive.</summary>
public class Elevator
{
    public const int MODE_OPEN = 0, MODE_CLOSE = 1, MODE_OPEN_C = 2, MODE_CLOSE_O = 3;

    /// <summary>Places to wait at the door.</summary>
    public const int MAX_PROCESSTION = 4;

    /// <summary>People who may board while the door is open once.</summary>
    public const int MAX_NUM = 12;

    /// <summary>Steps: the door's movement, the longest wait of a rider before stepping out, open and closed.</summary>
    public const int MAX_ANIMECNT = 12, MAX_WAIT_OUTCUSTOMER = 35, MAX_TO_CLOSE = 44, MAX_WAIT_TO_OPEN = 20;

    public int mode = MODE_CLOSE, door_cnt, wait_cnt;

    /// <summary>Riders who arrived and will step out, from the front; −1 is free.</summary>
    public readonly int[] pro_inElevator = [-1, -1, -1, -1];
    public readonly Tenant tenant;

    /// <summary>Picture of the door, from 1 closed to 4 open.</summary>
    public int animeF;

    /// <summary>Places left while the door is open.</summary>
    public int num_inElevator;

    public Elevator(Tenant tenant) => this.tenant = tenant;

    public void Update()
    {
        switch (mode)
        {
            case MODE_OPEN when wait_cnt >= 1:
            case MODE_CLOSE when wait_cnt >= 1:
                wait_cnt--;
                break;
            case MODE_OPEN:
                if (++door_cnt >= MAX_TO_CLOSE) (mode, door_cnt, num_inElevator) = (MODE_OPEN_C, 0, MAX_NUM);
                break;
            case MODE_CLOSE:
                if (ChOpen()) mode = MODE_CLOSE_O;
                break;
            case MODE_OPEN_C:
                if (++door_cnt == MAX_ANIMECNT) (mode, door_cnt, wait_cnt) = (MODE_CLOSE, 0, MAX_WAIT_TO_OPEN);
                break;
            case MODE_CLOSE_O:
                if (++door_cnt != MAX_ANIMECNT) break;
                (mode, door_cnt) = (MODE_OPEN, 0);
                SetExitWaits();
                break;
        }
        SetAnime();
    }

    /// <summary>Does the closed door open now?</summary>
    public bool ChOpen()
    {
        if (wait_cnt > 0)
        {
            wait_cnt--;
            return false;
        }
        if (pro_inElevator[0] != -1) wait_cnt = MAX_WAIT_OUTCUSTOMER;
        else if (tenant.procession[0] == -1) return false;
        num_inElevator = MAX_NUM;
        return true;
    }

    /// <summary>Riders step out one by one, so that a full car doesn't arrive as one clump.</summary>
    void SetExitWaits()
    {
        const int longestGap = 10;
        int riders = Array.IndexOf(pro_inElevator, -1), before = 0;
        if (riders < 0) riders = pro_inElevator.Length;
        for (int i = 0; i < riders; i++)
        {
            int wait = riders == 1 ? 1 : i * (MAX_WAIT_OUTCUSTOMER - 1) / (riders - 1) + 1;
            if (i > 0) wait = Math.Min(wait, before + longestGap);
            HumanManager.GetInstance().human_k[pro_inElevator[i]].wait_elevatorOut = before = wait;
        }
    }

    public void SetAnime() => animeF = mode switch
    {
        MODE_OPEN => 4,
        MODE_CLOSE => 1,
        MODE_OPEN_C => GameUtil.RateConvert(door_cnt, 0, MAX_ANIMECNT - 1, 4, 1, true),
        _ => GameUtil.RateConvert(door_cnt, 0, MAX_ANIMECNT - 1, 1, 4, true),
    };

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Short(ref mode, MODE_OPEN, MODE_CLOSE_O);
        fields.Short(ref door_cnt, 0, MAX_TO_CLOSE);
        fields.Short(ref wait_cnt);
        fields.Shorts(pro_inElevator, -1, HumanManager.HUMAN_MAX - 1);
    }
}
