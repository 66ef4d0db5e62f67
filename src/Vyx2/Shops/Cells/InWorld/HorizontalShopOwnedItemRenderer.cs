/*
 * Sizes an owned cell whose layout is wider than tall. SetupComponents measures the layout once,
 * and CalculateSpace stretches the width by that ratio.
 */
using System.Numerics;

namespace Vyx2.Shops;

public class HorizontalShopOwnedItemRenderer : InWorldShopOwnedItemRenderer
{
    private float aspectRatio = 1f;

    /// <summary>The width of the layout divided by its height.</summary>
    public override float AspectRatio => aspectRatio;

    /// <summary>
    /// A 200 by 100 layout has ratio 2, so a base size of (100, 100) becomes (200, 100).
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => base.CalculateSpace(isVertical, panel) * new Vector2(AspectRatio, 1f);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        aspectRatio = RectTransform.Width / RectTransform.Height;
    }
}
