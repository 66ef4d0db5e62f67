namespace Zephra.Shops;

/// <summary>Converts colours to and from the shop's and the inventory's text format, such as "#FF0000FF,#FFFFFFFF".</summary>
public static class ColorHelper
{
    public static readonly Color FALLBACK_COLOR = Color.White;

    public static string ColorsToString(IEnumerable<Color>? colors) => string.Join(',', colors?.Select(color => "#" + color.ToHex()) ?? []);

    /// <summary>Reads one colour per entry. A damaged entry becomes white, so that the others keep their places.</summary>
    public static List<Color> ColorsFromString(string? text) =>
        string.IsNullOrEmpty(text) ? [] : [.. text.Split(',').Select(entry => Color.TryParse(entry, out var color) ? color : FALLBACK_COLOR)];
}
