/*
 * Carries one palette colour to its swatch, together with the rules on mixing that decide which
 * marks and buttons the swatch shows. ColorPickerViewModel builds a new set of these for each
 * palette that it shows.
 */
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>One colour of a palette.</summary>
public sealed class ColorPickerItemRendererViewModel : ViewModel
{
    public ColorPalette.ColorObject ItemColor { get; private set => SetField(ref field, value); } = Color.White;

    /// <summary>
    /// The position in the palette as text, counted from zero: the fourth colour has "3".
    /// ItemColorSelected parses it back into a number.
    /// </summary>
    public string ColorIndex { get; private set; } = "";

    public bool AllowCustomColor { get; private set => SetField(ref field, value); }

    /// <summary>Whether everybody may keep a mixed colour, not only members.</summary>
    public bool IgnoresVipColors { get; private set; }

    public ColorPickerItemRendererViewModel WithContext(ColorPalette.ColorObject color, string colorIndex, bool allowCustomColor, bool ignoresVipColors)
    {
        ItemColor = color;
        ColorIndex = colorIndex;
        AllowCustomColor = allowCustomColor;
        IgnoresVipColors = ignoresVipColors;
        return this;
    }
}
