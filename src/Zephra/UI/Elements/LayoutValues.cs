namespace Zephra.UI;

/// <summary>Reads settings of layout files. If a member is missing, they keep the value that is handed over. Damaged values throw a <see cref="DamagedValueException"/>.</summary>
internal static class LayoutValues
{
    public static bool BoolOr(this Dictionary<string, object?> data, string key, bool present)
    {
        data.TryGetBool(key, out var value, present);
        return value;
    }

    public static float FloatOr(this Dictionary<string, object?> data, string key, float present)
    {
        data.TryGetFloat(key, out var value, present);
        return value;
    }

    /// <summary>A value that is no whole number counts as 0.</summary>
    public static int IntOr(this Dictionary<string, object?> data, string key, int present)
    {
        data.TryGetInt(key, out var value, present);
        return value;
    }
}
