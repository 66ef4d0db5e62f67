namespace Zephra.UI;

/// <summary>Changes to layouts for certain machines and screens.</summary>
public sealed class PatchesManager
{
    public void Initialize()
    {
    }

    public void RefreshData()
    {
    }
}
