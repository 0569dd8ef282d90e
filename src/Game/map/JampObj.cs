namespace game_lumo;

/// <summary>A hop that repeats: a wait on the ground, up, down, and again.</summary>
public class JampObj
{
    public int py, init_py, vy, ay, DIS, TIME, frame, wait;

    public JampObj() { }
    public JampObj(int init_py, int DIS, int TIME, int wait) => SetInitData(init_py, DIS, TIME, wait);

    /// <param name="in_TIME">Steps up to the top, at least 2.</param>
    public void SetInitData(int in_initPy, int in_DIS, int in_TIME, int in_wait)
    {
        (wait, DIS, TIME, init_py) = (in_wait, in_DIS, in_TIME, in_initPy);
        Rest();
    }

    void Rest()
    {
        (py, frame) = (init_py, -wait);
        (vy, ay) = ((int)GameUtil.SetVStop(DIS, TIME), (int)GameUtil.SetAStop(DIS, TIME));
    }

    /// <summary>True when a hop lands.</summary>
    public bool Update()
    {
        if (++frame <= 0) return false;
        vy += ay;
        py += vy;
        if (frame < 2 * TIME) return false;
        Rest();
        return true;
    }

    public int GetAllTime() => wait + 2 * TIME;

    /// <summary>Draw the pose in the air?</summary>
    public bool ChAir() => frame % GetAllTime() >= wait;

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Int(ref py);
        fields.Int(ref init_py);
        fields.Int(ref vy);
        fields.Int(ref ay);
        fields.Int(ref DIS);
        fields.Short(ref TIME, 0);
        fields.Short(ref frame);
        fields.Short(ref wait, 0);
    }
}
