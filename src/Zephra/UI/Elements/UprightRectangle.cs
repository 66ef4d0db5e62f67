namespace Zephra.UI;

/// <summary>Lets a part of a template lie elsewhere while the window is higher than wide: where another object lies, which may sleep.</summary>
public sealed class UprightRectangle : Component
{
    [Authored]
    private RectTransform Upright { get; set; } = null!;

    protected override void OnStarted() => this.GetOrAdd<UprightPlace>().Follow(TakePlace);

    private void TakePlace()
    {
        var rect = RectTransform;
        rect.Pivot = Upright.Pivot;
        rect.AnchorMin = Upright.AnchorMin;
        rect.AnchorMax = Upright.AnchorMax;
        (rect.AnchoredPosition, rect.SizeDelta) = (Upright.AnchoredPosition, Upright.SizeDelta);
    }
}
