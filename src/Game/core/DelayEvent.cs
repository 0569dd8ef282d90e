namespace game_lumo;

/// <summary>A script that pauses, and where it goes on after some steps of the simulation.</summary>
public class DelayEvent
{
    /// <summary>The event whose script pauses, −1 for none, and the line to go on with.</summary>
    public int delayId_ = -1, line_;

    /// <summary>Steps still to wait.</summary>
    public int wait_;

    /// <summary>The script's second argument of the pause, −1 for none. It is only kept.</summary>
    public int hour_ = -1;

    /// <summary>Who was talking.</summary>
    public int rideChara_ = -1;

    public string arg_ = "";

    public DelayEvent() { }

    public DelayEvent(int delayId, int line, int wait, int hour, int rideChara, string? arg) =>
        (delayId_, line_, wait_, hour_, rideChara_, arg_) = (delayId, line, wait, hour, rideChara, arg ?? "");

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        fields.Int(ref delayId_, -1);
        fields.Int(ref line_, 0);
        fields.Int(ref wait_);
        fields.Int(ref hour_);
        fields.Int(ref rideChara_);
        fields.Text(ref arg_);
    }
}
