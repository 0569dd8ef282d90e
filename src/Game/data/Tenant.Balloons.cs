using System.Globalization;

namespace data_lumo;

// What rises from a building and is gone again: the amounts that customers pay, and one speech balloon at a time.
public partial class Tenant
{
    // Heights are in 1/10000 pixel.
    const int MONEY_INITPY = 320000, MONEY_UP_DIS = 100000, MONEY_UP_TIME = 6, MONEY_DOWN_DIS = 30000, MONEY_DOWN_TIME = 6, MONEY_STOP_TIME = 22;

    /// <summary>Steps until the first amount of a visit rises, and between two.</summary>
    public const int MONEY_WAIT = 14, MONEY_NUM_FRAME = 12;

    /// <summary>A balloon hops up and back, rests and is gone.</summary>
    const int TF_INITPY = 150000, TF_HOP_DIS = 50000, TF_HOP_TIME = 20, TF_STOP_TIME = 18;

    static readonly int
        money_vy = (int)GameUtil.SetVStop(MONEY_UP_DIS, MONEY_UP_TIME), money_ay = (int)GameUtil.SetAStop(MONEY_UP_DIS, MONEY_UP_TIME),
        tf_hopVy = (int)GameUtil.SetVReturn(TF_HOP_DIS, TF_HOP_TIME), tf_hopAy = (int)GameUtil.SetAReturn(TF_HOP_DIS, TF_HOP_TIME);

    struct Money
    {
        public bool Shown;
        public int Wait, Frame, Py, Vy;

        /// <summary>How many others it lies above.</summary>
        public int Row;
        public string Text;
    }

    readonly Money[] money_ = new Money[NUM_MONEY];

    /// <summary>Place of the next amount; a sixth takes that of the first.</summary>
    int money_index;

    bool tf_flgExist;
    int tf_py, tf_vy, tf_cnt, tf_imgId;

    /// <summary>Bits of the balloons still to be shown.</summary>
    public int flg_fukidashi;

    void ClearBalloons()
    {
        for (int i = 0; i < money_.Length; i++) money_[i].Shown = false;
        tf_flgExist = false;
    }

    /// <summary>Shows the next balloon that waits: special floor, opening, liked floor.</summary>
    public void ChFukidashi()
    {
        if (flg_fukidashi == 0 || tf_flgExist || construction_cnt > 0) return;
        int next = flg_fukidashi & -flg_fukidashi;
        Regist_tf(next);
        flg_fukidashi &= ~next;
    }

    /// <returns>Steps until it is gone.</returns>
    public int Regist_tf(int fukidashi_id)
    {
        tf_imgId = fukidashi_id switch
        {
            FLG_FUKIDASHI_SPFLOOR => Pictures.Common.WordSpecial,
            FLG_FUKIDASHI_OPEN => Pictures.Common.WordOpen,
            FLG_FUKIDASHI_COMPATIBLE => Pictures.Common.WordPerfect,
            _ => 0,
        };
        (tf_flgExist, tf_py, tf_vy, tf_cnt) = (true, TF_INITPY, tf_hopVy, 0);
        return TF_HOP_TIME + TF_STOP_TIME;
    }

    public void Update_tf()
    {
        if (!tf_flgExist) return;
        if (++tf_cnt <= TF_HOP_TIME)
        {
            tf_vy += tf_hopAy;
            tf_py += tf_vy;
        }
        else if (tf_cnt == TF_HOP_TIME + TF_STOP_TIME) (tf_flgExist, frame) = (false, 0);
    }

    public void Regist_money(int in_value, int wait)
    {
        money_[money_index] = new() { Shown = true, Wait = wait, Py = MONEY_INITPY, Vy = money_vy, Text = in_value.ToString(CultureInfo.InvariantCulture) };
        money_index = (money_index + 1) % NUM_MONEY;
    }

    public void Update_money()
    {
        for (int i = 0; i < money_.Length; i++)
        {
            ref Money m = ref money_[i];
            if (!m.Shown) continue;
            if (m.Wait >= 1)
            {
                if (--m.Wait == 0) m.Row = FreeRow(m.Text);
                continue;
            }
            m.Frame++;
            if (m.Frame <= MONEY_UP_TIME)
            {
                m.Vy += money_ay;
                m.Py += m.Vy;
            }
            else if (m.Frame <= MONEY_UP_TIME + MONEY_DOWN_TIME) m.Py -= MONEY_DOWN_DIS / MONEY_DOWN_TIME;
            else if (m.Frame >= MONEY_UP_TIME + MONEY_DOWN_TIME + MONEY_STOP_TIME) m.Shown = false;
        }
    }
}
