namespace Zephra.UI;

/// <summary>A ring buffer that keeps the newest elements. Index 0 is always the oldest one.</summary>
public sealed class AddOnlyFixedSizedFloatingOffsetBuffer<T>(int size)
{
    private readonly T?[] buffer = new T?[size];
    private int realZerothElementIndex;

    public int Count { get; private set; }

    public T this[int index] => buffer[GetRealIndex(index)]!;

    public int GetRealIndex(int index) => (index + realZerothElementIndex) % buffer.Length;

    /// <returns>Whether the buffer was full, so that the oldest element was removed.</returns>
    public bool Add(T element, out T? removedElement)
    {
        removedElement = default;
        if (Count < buffer.Length)
        {
            buffer[Count++] = element;
            return false;
        }

        removedElement = buffer[realZerothElementIndex];
        buffer[realZerothElementIndex] = element;
        realZerothElementIndex = GetRealIndex(1);
        return true;
    }

    public void Clear()
    {
        Array.Clear(buffer);
        (realZerothElementIndex, Count) = (0, 0);
    }
}
