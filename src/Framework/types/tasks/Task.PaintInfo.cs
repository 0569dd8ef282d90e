namespace ruvod.vavoz.task;

public sealed partial class Task
{
    /// <summary>What is drawn for a task.</summary>
    /// <param name="autoReset">Does each step begin with nothing to draw?</param>
    public sealed class PaintInfo(bool autoReset) : ISerializable
    {
        public PointF Pos { get; set; }

        /// <summary>The animation sheet, −1 for nothing.</summary>
        public int Seb { get; set; } = -1;
        public int Frame { get; set; } = -1;
        public int Dir { get; set; } = -1;
        public int State { get; set; } = -1;
        public int[]? Args { get; set; }
        public bool AutoReset { get; set; } = autoReset;

        public void Reset()
        {
            Seb = Frame = Dir = State = -1;
            Pos = default;
        }

        public void SetSeb(int seb, int frame) => (Seb, Frame) = (seb, frame);

        public PaintInfo SetArgs(params int[]? args)
        {
            Args = args;
            return this;
        }

        public void Serialize(OutputStream stream)
        {
            StreamUtil.WritePointF(stream, Pos);
            foreach (int number in new[] { Seb, Frame, Dir, State }) StreamUtil.WriteInt(stream, number);
            StreamUtil.WriteArray(stream, Args, 4);
            StreamUtil.WriteBoolean(stream, AutoReset);
        }

        public void Deserialize(InputStream stream)
        {
            Pos = StreamUtil.ReadPointF(stream);
            Seb = StreamUtil.ReadInt(stream);
            Frame = StreamUtil.ReadInt(stream);
            Dir = StreamUtil.ReadInt(stream);
            State = StreamUtil.ReadInt(stream);
            Args = StreamUtil.ReadArray<int[]>(stream, 4);
            AutoReset = StreamUtil.ReadBoolean(stream);
        }
    }
}
