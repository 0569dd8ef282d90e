using System.Collections;

namespace ruvod.vavoz.util;

/// <summary>
/// A short list without checks: an index is compared with the buffer, not with the number of elements. It grows by
/// a fixed number of places, and its "Fast" searches take only the very same object.
/// </summary>
public class FastVector<T> : IEnumerable<T>
{
    public int capacityIncrement = 2;
    public int elementCount;
    public T[]? elementData;

    public FastVector() { }

    public FastVector(int initialCapacity)
    {
        if (initialCapacity > 0) elementData = new T[initialCapacity];
    }

    public FastVector(int initialCapacity, int capacityIncrement) : this(initialCapacity)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(capacityIncrement, 1);
        this.capacityIncrement = capacityIncrement;
    }

    public int Size() => elementCount;
    public bool IsEmpty() => elementCount == 0;
    public int Capacity() => elementData?.Length ?? 0;

    public T ElementAt(int index) => elementData![index];
    public T FirstElement() => elementData![0];
    public T LastElement() => elementData![elementCount - 1];
    public void SetElementAt(T obj, int index) => elementData![index] = obj;
    public void CopyInto(T[] anArray) => Elements.CopyTo(anArray);

    Span<T> Elements => elementData.AsSpan(0, elementCount);

    public void AddElement(T obj)
    {
        Grow();
        elementData![elementCount++] = obj;
    }

    public void Add(T obj) => AddElement(obj);

    public void InsertElementAt(T obj, int index)
    {
        Grow();
        Array.Copy(elementData!, index, elementData!, index + 1, elementCount - index);
        elementData![index] = obj;
        elementCount++;
    }

    void Grow()
    {
        if (Capacity() == elementCount) Resize(elementCount + capacityIncrement);
    }

    /// <summary>A new buffer of just this length with the elements that fit.</summary>
    void Resize(int length)
    {
        var old = Elements;
        elementData = length == 0 ? null : new T[length];
        old[..Math.Min(old.Length, length)].CopyTo(elementData);
    }

    public bool Contains(T elem) => IndexOf(elem) >= 0;
    public int IndexOf(T elem) => IndexOf(elem, 0);
    public int IndexOf(T elem, int index) => Find(elem, index, 1, sameObject: false);
    public int LastIndexOf(T elem) => LastIndexOf(elem, elementCount - 1);
    public int LastIndexOf(T elem, int index) => Find(elem, index, -1, sameObject: false);

    public bool ContainsFast(T elem) => IndexOfFast(elem) >= 0;
    public int IndexOfFast(T elem) => IndexOfFast(elem, 0);
    public int IndexOfFast(T elem, int index) => Find(elem, index, 1, sameObject: true);
    public int LastIndexOfFast(T elem) => LastIndexOfFast(elem, elementCount - 1);
    public int LastIndexOfFast(T elem, int index) => Find(elem, index, -1, sameObject: true);

    int Find(T elem, int from, int step, bool sameObject)
    {
        for (int i = from; i >= 0 && i < elementCount; i += step)
            if (sameObject ? ReferenceEquals(elem, elementData![i]) : EqualityComparer<T>.Default.Equals(elem, elementData![i])) return i;
        return -1;
    }

    public bool RemoveElement(T obj) => RemoveFound(IndexOf(obj));
    public bool Remove(T obj) => RemoveElement(obj);
    public bool RemoveElementFast(T obj) => RemoveFound(IndexOfFast(obj));

    bool RemoveFound(int index)
    {
        if (index < 0) return false;
        RemoveElementAt(index);
        return true;
    }

    /// <summary>The later elements move down; the place behind the new end keeps what it held.</summary>
    public void RemoveElementAt(int index)
    {
        elementData![index] = default!;
        Array.Copy(elementData, index + 1, elementData, index, elementCount - index - 1);
        elementCount--;
    }

    public void Remove(int index) => RemoveElementAt(index);

    public void RemoveAllElements()
    {
        elementData = null;
        elementCount = 0;
    }

    public void RemoveAll() => RemoveAllElements();
    public void Clear() => RemoveAllElements();

    /// <summary>Empty, with the buffer ready for as many again.</summary>
    public void RemoveAllElementsKeep() => elementCount = 0;

    /// <summary>Nothing to do: the list grows by itself.</summary>
    public void EnsureCapacity(int minCapacity) { }

    public void SetSize(int newSize)
    {
        if (newSize > Capacity() || newSize < elementCount) Resize(newSize);
        elementCount = newSize;
    }

    public void TrimToSize()
    {
        if (elementCount != Capacity()) Resize(elementCount);
    }

    public override string ToString() => $"{base.ToString()}:size={Capacity()}";

    public Enumerator GetEnumerator() => new(this);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks the elements without allocating.</summary>
    public struct Enumerator(FastVector<T> vector) : IEnumerator<T>
    {
        int index = -1;

        public readonly T Current => vector.elementData![index];
        readonly object? IEnumerator.Current => Current;
        public bool MoveNext() => ++index < vector.elementCount;
        public readonly void Reset() => throw new NotSupportedException();
        public readonly void Dispose() { }
    }
}

/// <summary>A short list of mixed elements.</summary>
public class FastVector : FastVector<object?>
{
    public FastVector() { }
    public FastVector(int initialCapacity) : base(initialCapacity) { }
    public FastVector(int initialCapacity, int capacityIncrement) : base(initialCapacity, capacityIncrement) { }
}
