namespace Zephra.Shops;

/// <summary>Colours as the shop and the inventory write them: "#FF0000FF,#FFFFFFFF".</summary>
public static class ColorHelper
{
    public static string ColorsToString(IEnumerable<Color> colors) => string.Join(',', colors.Select(color => "#" + color.ToHex()));
}
