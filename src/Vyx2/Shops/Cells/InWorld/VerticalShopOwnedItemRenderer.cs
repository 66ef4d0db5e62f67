/*
 * Shows an owned item in the tall layout that it shares with items on sale. Setup measures the
 * layout and hides the parts meant for a price.
 */
using System.Numerics;

namespace Vyx2.Shops;

public class VerticalShopOwnedItemRenderer : InWorldShopOwnedItemRenderer
{
    private float aspectRatio = 1f;

    /// <summary>The width of the layout divided by its height.</summary>
    public override float AspectRatio => aspectRatio;

    protected override PartIds Parts { get; } = new(VerticalCell.ButtonId, VerticalCell.BigSnapshotId, CurrencyContainer: VerticalCell.CurrencyContainerId);

    protected override InWorldCell.Ids CellIds => VerticalCell.Ids;

    public override string GetResourceId() => VerticalCell.ResourceId;

    /// <summary>
    /// A 100 by 200 layout has ratio 0.5, so a base size of (100, 100) becomes (100, 200).
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => base.CalculateSpace(isVertical, panel) / new Vector2(1f, AspectRatio);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        aspectRatio = RectTransform.Width / RectTransform.Height;
        // The shared layout has two pictures, and Parts binds the big one, so the small one must
        // not show as well.
        TryGetComponentById<VYX2GameContentSnapshotUI>(VerticalCell.SmallSnapshotId)?.Visible = false;
        CurrencyContainer?.Visible = false;
    }
}
