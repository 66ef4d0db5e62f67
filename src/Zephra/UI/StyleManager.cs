namespace Zephra.UI;

/// <summary>The looks that layouts refer to by name.</summary>
public sealed class StyleManager
{
    public void Initialize()
    {
    }

    public void RefreshData()
    {
    }
}
