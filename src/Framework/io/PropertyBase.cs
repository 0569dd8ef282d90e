/*
 * Numbers the sections of a stored record and names them; TYPE_END is both their count and the
 * first number that is no section.
 */
using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.util;

public abstract class PropertyBase
{
    public const int TYPE_PRO = 0, TYPE_INT = 1, TYPE_LNG = 2, TYPE_STR = 3, TYPE_BIN = 4, TYPE_END = 5;

    /// <summary>
    /// Indexed by the TYPE_ numbers, so both orders must agree: 3 gives "str".
    /// </summary>
    static readonly string[] Tags = ["pro", "int", "lng", "str", "bin"];

    [AllowNull] public byte[][] bins = null;

    public abstract byte[] ToByteArray();
    public abstract Property ToProperty();
    public int GetTypeNum() => TYPE_END;
    public string? GetTypeTag(int type) => type is >= 0 and < TYPE_END ? Tags[type] : null;
}
