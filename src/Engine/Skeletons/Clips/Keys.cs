namespace Engine.Skeletons;

internal static class Keys
{
    /// <summary>The last key that is not later than a time, or the first.</summary>
    public static int At(float[] times, float time)
    {
        var found = times.AsSpan().BinarySearch(time);
        return found >= 0 ? found : Math.Max(0, ~found - 1);
    }
}
