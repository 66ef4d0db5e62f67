namespace Zephra.UI;

/// <summary>Reads the settings of lists that stand in two members of a layout.</summary>
internal static class IntPairs
{
    /// <summary>A missing member keeps its half of the present value.</summary>
    public static IntVector2 GetIntPair(this Dictionary<string, object?> data, string xKey, string yKey, IntVector2 current)
    {
        data.TryGetInt(xKey, out var x, current.X);
        data.TryGetInt(yKey, out var y, current.Y);
        return new IntVector2(x, y);
    }
}
