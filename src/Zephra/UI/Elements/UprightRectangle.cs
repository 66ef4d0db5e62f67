namespace Zephra.UI;

/// <summary>While the window is higher than wide, moves a part of a template to the place of another object, which may be inactive.</summary>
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
