namespace java.lang;

public class JBoolean(bool value)
{
    readonly bool value_ = value;

    public bool BooleanValue() => value_;
    public override string ToString() => value_ ? "True" : "False";
    public override bool Equals(object? obj) => obj is JBoolean other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
