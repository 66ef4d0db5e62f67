namespace Zephra.Shops;

/// <summary>Colours as the shop and the inventory write them: "#FF0000FF,#FFFFFFFF".</summary>
public static class ColorHelper
{
    public static readonly Color FALLBACK_COLOR = Color.White;

    public static string ColorsToString(IEnumerable<Color>? colors) => string.Join(',', colors?.Select(color => "#" + color.ToHex()) ?? []);

    /// <summary>One colour for each entry, so that a damaged one does not shift the others.</summary>
    public static List<Color> ColorsFromString(string? text) =>
        string.IsNullOrEmpty(text) ? [] : [.. text.Split(',').Select(entry => Color.TryParse(entry, out var color) ? color : FALLBACK_COLOR)];
}
