namespace Zephra.UI;

/// <summary>Reads those settings of lists that a layout file stores as two members.</summary>
internal static class IntPairs
{
    /// <summary>If a member is missing, that half of the present value is kept.</summary>
    public static IntVector2 GetIntPair(this Dictionary<string, object?> data, string xKey, string yKey, IntVector2 current) =>
        new(data.IntOr(xKey, current.X), data.IntOr(yKey, current.Y));
}
