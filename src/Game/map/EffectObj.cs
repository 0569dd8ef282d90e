namespace game_lumo;

/// <summary>A small picture that waits, moves some way, stays a moment and is gone.</summary>
public partial class EffectObj
{
    public const int EFMODE_VELOCITY = 0, EFMODE_V0 = 1;

    const int IconSize = 14, IconsInRow = 16;

    static readonly int[] ef_param = new int[5];

    public bool flg_exist;
    public int img_id, ef_id, wait, stop_time, time, END_TIME;
    public readonly int[] pos = new int[2], v = new int[2], a = new int[2], DIS = new int[2], START_POS = new int[2];

    /// <param name="move_mode">At constant speed, or slowing down to a stop; any other goes on as before.</param>
    public void SetInitData(int in_img_id, int in_ef_id, int move_mode, int dis_x, int dis_y, int end_time, int in_wait, int in_stopTime, int start_posX, int start_posY)
    {
        (img_id, ef_id, wait, stop_time, time, END_TIME, flg_exist) = (in_img_id, in_ef_id, in_wait, in_stopTime, 0, end_time, true);
        (DIS[0], DIS[1], START_POS[0], START_POS[1]) = (dis_x, dis_y, start_posX, start_posY);
        for (int i = 0; i < 2; i++)
        {
            pos[i] = 0;
            if (move_mode == EFMODE_V0) (v[i], a[i]) = ((int)GameUtil.SetVStop(DIS[i], end_time), (int)GameUtil.SetAStop(DIS[i], end_time));
            else if (move_mode == EFMODE_VELOCITY) (v[i], a[i]) = (end_time == 0 ? 0 : DIS[i] / end_time, 0);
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

    /// <summary>Source rectangle and image of a picture, in an array that the next call overwrites.</summary>
    public static int[] GetEffectParam(int img_id, int ef_id)
    {
        if (img_id == Pictures.Common2.Goods)
        {
            (ef_param[0], ef_param[1]) = (ef_id % IconsInRow * IconSize, ef_id / IconsInRow * IconSize);
            (ef_param[2], ef_param[3], ef_param[4]) = (IconSize, IconSize, img_id);
        }
        else if (img_id == Pictures.Common2.Fireworks) (ef_param[0], ef_param[4]) = (7, img_id);
        return ef_param;
    }
}
