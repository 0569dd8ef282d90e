using System.Collections;
using System.Runtime.CompilerServices;

namespace java.util;

/// <summary>The everyday growable list.</summary>
public class Vector<T> : IVector, IEnumerable<T>
{
    private protected readonly List<T> list_;

    private protected Vector(List<T> list) => list_ = list;
    public Vector() => list_ = [];
    public Vector(int initialCapacity) => list_ = new(initialCapacity);
    public Vector(int initialCapacity, int capacityIncrement) : this(initialCapacity) { }

    public void AddElement(T obj) => list_.Add(obj);
    public void Add(T obj) => list_.Add(obj);
    public void Add(int index, T obj) => list_.Insert(index, obj);
    public void InsertElementAt(T obj, int index) => list_.Insert(index, obj);
    public T ElementAt(int index) => list_[index];
    public T Get(int index) => list_[index];

    /// <summary>The first element; of an empty list the empty value.</summary>
    public T? FirstElement() => list_.Count == 0 ? default : list_[0];
    public T? LastElement() => list_.Count == 0 ? default : list_[^1];

    public void SetElementAt(T obj, int index) => list_[index] = obj;
    public void Set(T obj, int index) => list_[index] = obj;
    public void RemoveElementAt(int index) => list_.RemoveAt(index);
    public void Remove(int index) => list_.RemoveAt(index);
    public bool RemoveElement(T obj) => list_.Remove(obj);
    public bool Remove(T obj) => list_.Remove(obj);
    public void RemoveAllElements() => list_.Clear();
    public void Clear() => list_.Clear();
    public bool Contains(T elem) => list_.Contains(elem);
    public int IndexOf(T elem) => list_.IndexOf(elem);
    public int IndexOf(T elem, int index) => list_.IndexOf(elem, index);
    public int LastIndexOf(T elem) => list_.LastIndexOf(elem);
    public int LastIndexOf(T elem, int index) => list_.LastIndexOf(elem, index);
    public bool IsEmpty() => list_.Count == 0;
    public int Size() => list_.Count;
    public int Capacity() => list_.Capacity;

    public void EnsureCapacity(int minCapacity)
    {
        if (list_.Capacity < minCapacity) list_.Capacity = minCapacity;
    }

    public void TrimToSize() => list_.Capacity = list_.Count;

    /// <summary>Cuts at the end, or adds empty elements. A negative size is an error, and leaves nothing.</summary>
    public void SetSize(int newSize)
    {
        while (list_.Count < newSize) list_.Add(default!);
        if (newSize < list_.Count) list_.RemoveRange(Math.Max(0, newSize), list_.Count - Math.Max(0, newSize));
        ArgumentOutOfRangeException.ThrowIfNegative(newSize);
    }

    public void CopyInto(T[]? anArray)
    {
        if (anArray != null) list_.CopyTo(0, anArray, 0, Math.Min(anArray.Length, list_.Count));
    }

    public T[] ToArray() => [.. list_];

    public IList List() => list_;

    /// <summary>Walks without allocating.</summary>
    public List<T>.Enumerator GetEnumerator() => list_.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<T>)this).GetEnumerator();

    /// <summary>Begins at its first step; what changes before that doesn't matter.</summary>
    IEnumerator<T> IEnumerable<T>.GetEnumerator()
    {
        foreach (var element in list_) yield return element;
    }

    /// <summary>The same elements for whoever doesn't know their type. Only classes can be shared.</summary>
    public static implicit operator Vector(Vector<T> list) =>
        typeof(T).IsValueType ? throw new InvalidCastException() : new(Unsafe.As<List<object?>>(list.list_));

    public static bool operator ==(Vector<T>? a, Vector? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(Vector<T>? a, Vector? b) => !(a == b);

    public override bool Equals(object? obj) => obj is IVector other ? ReferenceEquals(other.List(), list_) : ReferenceEquals(obj, this);
    public override int GetHashCode() => list_.GetHashCode();
    public override string ToString() => list_.ToString()!;
}

/// <summary>A list of mixed elements.</summary>
public class Vector : Vector<object?>
{
    internal Vector(List<object?> list) : base(list) { }
    public Vector() { }
    public Vector(int initialCapacity) : base(initialCapacity) { }
    public Vector(int initialCapacity, int capacityIncrement) : base(initialCapacity, capacityIncrement) { }
}
