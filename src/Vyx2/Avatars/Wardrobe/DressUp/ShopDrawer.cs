namespace Vyx2.Avatars;

/// <summary>A place at the foot of a shop. While something is in it the shop ends above it, so that no item is covered.</summary>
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
