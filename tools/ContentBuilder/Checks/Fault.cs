namespace Brenquist.ContentBuilder.Checks;

/// <summary>A rule that the content breaks.</summary>
public sealed record Fault(string File, int Line, string Reason)
{
    public static Fault At(SourceRow row, string reason) => new(row.File, row.Line, reason);

    public static Fault At(Texts.Piece piece, string reason) => new(piece.File, piece.Line, reason);

    public override string ToString() => $"{File}:{Line}: {Reason}";
}
