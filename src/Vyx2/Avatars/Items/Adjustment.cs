namespace Vyx2.Avatars;

internal static class Adjustment
{
    /// <summary>Stores the value and calls the handler. Does nothing if the value has not changed.</summary>
    public static void Set<T>(ref float stored, float value, Action<T>? changed, T item)
    {
        if (MathF.Abs(stored - value) < float.Epsilon)
            return;

        stored = value;
        changed?.Invoke(item);
    }
}
