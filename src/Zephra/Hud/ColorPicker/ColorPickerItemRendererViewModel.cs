using Zephra.UI;

namespace Zephra.Hud;

/// <summary>One colour of a palette.</summary>
public sealed class ColorPickerItemRendererViewModel : ViewModel
{
    public ColorPalette.ColorObject ItemColor { get; private set => SetField(ref field, value); } = Color.White;

    public string ColorIndex { get; private set; } = "";

    public bool AllowCustomColor { get; private set => SetField(ref field, value); }

    public ColorPickerItemRendererViewModel WithContext(ColorPalette.ColorObject color, string colorIndex, bool allowCustomColor)
    {
        ItemColor = color;
        ColorIndex = colorIndex;
        AllowCustomColor = allowCustomColor;
        return this;
    }
}
