namespace ruvod.vavoz.util;

/// <summary>A line of a language pack that can't be used, told to its translator.</summary>
public sealed class PackException(int line, string reason) : IllegalFileException
{
    public int Line => line;
    public string Reason => reason;
    public override string Message => Language.LT("<0>行目: <1>", $"{line}\t{reason}");
}
