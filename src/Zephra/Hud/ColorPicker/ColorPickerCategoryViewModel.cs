using Zephra.UI;

namespace Zephra.Hud;

/// <summary>The model of the tab that opens a palette.</summary>
public sealed class ColorPickerCategoryViewModel : ViewModel
{
    public Color TabColor { get; private set => SetField(ref field, value); }

    public string Id { get; private set; } = "";

    public ColorPickerCategoryViewModel WithContext(ColorPalette colorPalette)
    {
        (TabColor, Id) = (colorPalette.TabColor, colorPalette.Id);
        return this;
    }
}
