namespace Vyx2.Avatars;

internal static class Adjustment
{
    /// <summary>Stores a slider's value and tells of it, unless it is the same.</summary>
    public static void Set<T>(ref float stored, float value, Action<T>? changed, T item)
    {
        if (MathF.Abs(stored - value) < float.Epsilon)
            return;

        stored = value;
        changed?.Invoke(item);
    }
}
