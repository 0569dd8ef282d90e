namespace data_lumo;

public partial class PlayerData
{
    /// <summary>Marks that show how much the popularity changed.</summary>
    public readonly JampObj[] depart_efPup = [.. Enumerable.Range(0, DEPART_EFPUP_NUM).Select(_ => new JampObj())];
    public readonly bool[] depart_efPup_flgExist = new bool[DEPART_EFPUP_NUM];
    public readonly int[] depart_efPup_cnt = new int[DEPART_EFPUP_NUM], depart_efPup_value = new int[DEPART_EFPUP_NUM];
    public int depart_efPup_index;

    public readonly EffectObj[] ef_firework = [.. Enumerable.Range(0, MAX_EF_FIREWORK).Select(_ => new EffectObj())];
    public int ef_firework_index;

    public void Regist_departEfPUp(int param) => throw new NotImplementedException();
    public void Update_departEfPUp() => throw new NotImplementedException();
    public void Draw_departEfPUp(Graphics g) => throw new NotImplementedException();
    public void Draw_departEfUpParam(Graphics g, int draw_value, int dx2, int dy) => throw new NotImplementedException();
    public void SetEf_fireWork(int screen_start_x, int screen_start_y, int dis_y, int wait) => throw new NotImplementedException();
    public void SetEf_fireWork2(int screen_start_x, int screen_start_y, int dis_y, int wait) => throw new NotImplementedException();
    public void Update_ef() => throw new NotImplementedException();
    public void Draw_firework(Graphics g) => throw new NotImplementedException();
}
