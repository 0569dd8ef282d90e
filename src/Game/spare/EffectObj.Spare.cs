namespace game_lumo;

// Pictures that fly aren't stored. Nothing calls these.
public partial class EffectObj
{
    public const int EFID_TENANTICON = 0, EFID_TENANTICON_NUM = 64;

    public int GetWait() => wait;

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Bool(ref flg_exist);
        if (!flg_exist) return;
        fields.Int(ref img_id, 0);
        fields.Int(ref ef_id, 0);
        fields.Int(ref wait);
        fields.Int(ref stop_time);
        fields.Ints(pos);
        fields.Ints(v);
        fields.Ints(a);
        fields.Int(ref time);
        fields.Ints(DIS);
        fields.Int(ref END_TIME);
        fields.Ints(START_POS);
    }
}
