using System.Collections;

namespace java.util;

/// <summary>What lists of different element types have in common: their element list.</summary>
public interface IVector
{
    IList List();
}
