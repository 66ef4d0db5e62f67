namespace Zephra.UI;

/// <summary>The colours that players choose from.</summary>
public sealed class ColorPaletteManager
{
    public void Initialize()
    {
    }

    public void RefreshData()
    {
    }
}
