namespace Vyx2.Avatars;

/// <summary>A container at the bottom of a shop. While it is not empty, the shop becomes shorter, so that no item is covered.</summary>
public sealed class ShopDrawer : Component
{
    private float? usualBottom;

    public RectTransform Shop { get; set; } = null!;

    protected override void OnFrame()
    {
        usualBottom ??= Shop.OffsetMin.Y;
        var bottom = Transform.ChildCount > 0 ? RectTransform.AnchoredPosition.Y + (RectTransform.Height * Transform.LocalScale.Y) : usualBottom.Value;
        if (!Maths.Same(bottom, Shop.OffsetMin.Y))
            Shop.OffsetMin = Shop.OffsetMin with { Y = bottom };
    }
}
