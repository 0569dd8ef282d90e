namespace ruvod.vavoz.ui;

/// <summary>The program's one recorder, as the form manager knows it.</summary>
public abstract class SaveRecorderBase
{
    static SaveRecorderBase? objectInstance_ { get => Only<SaveRecorderBase>.Value; set => Only<SaveRecorderBase>.Value = value; }

    protected SaveRecorderBase() => objectInstance_ = this;

    public static SaveRecorderBase? GetInstance() => objectInstance_;

    /// <summary>Nothing is saved until <see cref="Unlock"/>, except by the caller's own thread.</summary>
    internal abstract void Lock();

    /// <param name="forced">However often it was locked; and what was reserved meanwhile is saved.</param>
    internal abstract void Unlock(bool forced);
}
