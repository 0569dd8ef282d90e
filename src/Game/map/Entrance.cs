namespace game_lumo;

/// <summary>A front door of the store. It opens for everybody who passes and closes behind them.</summary>
public class Entrance
{
    public const int MODE_OPEN = 0, MODE_CLOSE = 1, MODE_OPEN_C = 2, MODE_CLOSE_O = 3;

    /// <summary>Steps of the door's movement, and until it closes.</summary>
    public const int MAX_ANIMECNT = 12, MAX_TO_CLOSE = 44;

    /// <summary>While the door moves, the count says how far it is closed; it runs down while opening.</summary>
    public int mode = MODE_CLOSE, door_cnt;
    public readonly Tenant tenant;

    /// <summary>Picture of the door, from 1 closed to 4 open.</summary>
    public int animeF;

    public Entrance(Tenant tenant) => this.tenant = tenant;

    public void Update()
    {
        switch (mode)
        {
            case MODE_OPEN:
                if (++door_cnt >= MAX_TO_CLOSE) (mode, door_cnt) = (MODE_OPEN_C, 0);
                break;
            case MODE_OPEN_C:
                if (++door_cnt == MAX_ANIMECNT) (mode, door_cnt) = (MODE_CLOSE, 0);
                break;
            case MODE_CLOSE_O:
                if (--door_cnt <= 0) (mode, door_cnt) = (MODE_OPEN, 0);
                break;
        }
        SetAnime();
    }

    /// <summary>Somebody passes: a closing door turns back where it is.</summary>
    public void OpenCommand()
    {
        if (mode == MODE_OPEN) door_cnt = 0;
        else if (mode == MODE_CLOSE) (mode, door_cnt) = (MODE_CLOSE_O, MAX_ANIMECNT);
        else mode = MODE_CLOSE_O;
    }

    public void SetAnime() => animeF = mode switch
    {
        MODE_OPEN => 4,
        MODE_CLOSE => 1,
        _ => GameUtil.RateConvert(door_cnt, 0, MAX_ANIMECNT - 1, 4, 1, true),
    };

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Int(ref mode, MODE_OPEN, MODE_CLOSE_O);
        fields.Int(ref door_cnt, 0, MAX_TO_CLOSE);
    }
}
