namespace Engine.Skeletons;

internal static class Keys
{
    /// <summary>The index of the last key at or before a time. If there is none, the first key.</summary>
    public static int At(float[] times, float time)
    {
        var found = times.AsSpan().BinarySearch(time);
        return found >= 0 ? found : Math.Max(0, ~found - 1);
    }
}
