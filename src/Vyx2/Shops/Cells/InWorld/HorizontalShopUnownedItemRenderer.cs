/*
 * Does for items on sale what HorizontalShopOwnedItemRenderer does for owned ones: the layout is
 * measured at setup, then CalculateSpace scales the width only.
 */
using System.Numerics;

namespace Vyx2.Shops;

public class HorizontalShopUnownedItemRenderer : InWorldShopUnownedItemRenderer
{
    /// <summary>
    /// Stays 1, which leaves the base size unchanged, until SetupComponents has run.
    /// </summary>
    private float aspectRatio = 1f;

    /// <summary>That of its layout.</summary>
    public override float AspectRatio => aspectRatio;

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => base.CalculateSpace(isVertical, panel) * new Vector2(AspectRatio, 1f);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        aspectRatio = RectTransform.Width / RectTransform.Height;
    }
}
