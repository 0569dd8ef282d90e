namespace ruvod.vavoz.util;

/// <summary>Negative when x comes before y, 0 when they are equal.</summary>
public delegate long CompareMethod<T>(T x, T y);

public delegate bool EqualsMethod<T1, T2>(T1 element, T2 key);

/// <summary>Swaps two elements for a sort, wherever they are.</summary>
public delegate void ChangeMethod(int index1, int index2);

/// <summary>May this cell be cut off?</summary>
public delegate bool CheckTrimMethod(int x, int y);
