using Brenquist.Engine;

namespace system.migration.ui;

public class Migration
{
    public static Migration? instance_ { get => Only<Migration>.Value; set => Only<Migration>.Value = value; }
    public Property migSave_ = new();
    public virtual void Init() => throw new NotImplementedException();
    public virtual byte[] Write() => throw new NotImplementedException();
    public virtual void Load(byte[] data) => throw new NotImplementedException();
    public bool Update(FormBase form) => throw new NotImplementedException();
    public bool Draw(Graphics g) => throw new NotImplementedException();
}
