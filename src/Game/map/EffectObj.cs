namespace game_lumo;

/// <summary>A small picture that waits, moves some way, stays a moment and is gone.</summary>
public class EffectObj
{
    public const int EFMODE_VELOCITY = 0, EFMODE_V0 = 1, EFID_TENANTICON = 0, EFID_TENANTICON_NUM = 64;

    const int IconImage = 71, FireworkImage = 75, IconSize = 14, IconsInRow = 16;

    static readonly int[] ef_param = new int[5];

    public bool flg_exist;
    public int img_id, ef_id, wait, stop_time, time, END_TIME;
    public readonly int[] pos = new int[2], v = new int[2], a = new int[2], DIS = new int[2], START_POS = new int[2];

    /// <param name="move_mode">At constant speed, or slowing down to a stop.</param>
    public void SetInitData(int in_img_id, int in_ef_id, int move_mode, int dis_x, int dis_y, int end_time, int in_wait, int in_stopTime, int start_posX, int start_posY)
    {
        (img_id, ef_id, wait, stop_time, time, END_TIME, flg_exist) = (in_img_id, in_ef_id, in_wait, in_stopTime, 0, end_time, true);
        (DIS[0], DIS[1], START_POS[0], START_POS[1]) = (dis_x, dis_y, start_posX, start_posY);
        for (int i = 0; i < 2; i++)
        {
            pos[i] = 0;
            bool stops = move_mode == EFMODE_V0;
            v[i] = stops ? (int)GameUtil.SetVStop(DIS[i], end_time) : end_time == 0 ? 0 : DIS[i] / end_time;
            a[i] = stops ? (int)GameUtil.SetAStop(DIS[i], end_time) : 0;
        }
    }

    public void Update()
    {
        if (!flg_exist) return;
        if (wait >= 1)
        {
            wait--;
            return;
        }
        for (int i = 0; i < 2 && time < END_TIME; i++)
        {
            v[i] += a[i];
            pos[i] += v[i];
        }
        if (++time >= END_TIME + stop_time) flg_exist = false;
    }

    public int GetWait() => wait;

    public void Serialize(OutputStream stream)
    {
        StreamUtil.WriteBoolean(stream, flg_exist);
        if (!flg_exist) return;
        foreach (int value in new[] { img_id, ef_id, wait, stop_time, pos[0], pos[1], v[0], v[1], a[0], a[1], time, DIS[0], DIS[1], END_TIME, START_POS[0], START_POS[1] })
            StreamUtil.WriteInt(stream, value);
    }

    public void Deserialize(InputStream stream)
    {
        flg_exist = StreamUtil.ReadBoolean(stream);
        if (!flg_exist) return;
        (img_id, ef_id, wait, stop_time) = (StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
        foreach (int[] pair in new[] { pos, v, a }) (pair[0], pair[1]) = (StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
        time = StreamUtil.ReadInt(stream);
        (DIS[0], DIS[1], END_TIME) = (StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
        (START_POS[0], START_POS[1]) = (StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
    }

    /// <summary>Source rectangle and image of a picture, in an array that the next call overwrites.</summary>
    public static int[] GetEffectParam(int img_id, int ef_id)
    {
        if (img_id == IconImage)
        {
            (ef_param[0], ef_param[1]) = (ef_id % IconsInRow * IconSize, ef_id / IconsInRow * IconSize);
            (ef_param[2], ef_param[3], ef_param[4]) = (IconSize, IconSize, img_id);
        }
        else if (img_id == FireworkImage) (ef_param[0], ef_param[4]) = (7, img_id);
        return ef_param;
    }
}
