using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Gives an element another rectangle while the window is higher than wide.</summary>
internal sealed class UprightPlace : Component
{
    public const string Key = "upright";

    private (Vector2 Pivot, Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Position, Vector2 Size) usual;
    private float usualRatio;
    private Action placeUpright = null!;
    private bool? isUpright;

    /// <summary>Keeps the element's present rectangle for wide windows, and lets the callback set the one for upright windows.</summary>
    public void Follow(Action place)
    {
        var rect = RectTransform;
        usual = (rect.Pivot, rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta);
        usualRatio = this.Get<AspectFitter>()?.Ratio ?? 1f;
        placeUpright = place;
        isUpright = null;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (isUpright == App.Screen.Height > App.Screen.Width)
            return;

        var rect = RectTransform;
        isUpright = App.Screen.Height > App.Screen.Width;
        (rect.Pivot, rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta) = usual;
        this.Get<AspectFitter>()?.Ratio = usualRatio;
        if (isUpright == true)
            placeUpright();
    }
}
