namespace Zephra.UI;

/// <summary>The movements that layouts refer to by name.</summary>
public sealed class TweenManager
{
    public void Initialize()
    {
    }

    public void RefreshData()
    {
    }
}
