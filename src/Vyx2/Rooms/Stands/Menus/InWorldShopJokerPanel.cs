/*
 * Displays one shop item at a time and keeps its snapshot's colours up to date while it is shown.
 * Show moves the ColorsChanged subscription from the previous item to the new one, and Release
 * drops the last, so only the item on display calls back into the panel. The buttons get no
 * handlers here; whoever opens the panel attaches them.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows details of the selected item of an <see cref="InWorldShop"/>, with a button to buy it.</summary>
public sealed class InWorldShopJokerPanel : View
{
    /// <summary>
    /// The item whose ColorsChanged event is currently subscribed, or null if there is none.
    /// </summary>
    private VYXItemRelation? shown;

    [Authored]
    public Button BuyButton { get; private set; } = null!;

    [Authored]
    public Button BackgroundButton { get; private set; } = null!;

    [Authored]
    public Button BackButton { get; private set; } = null!;

    [Authored]
    private SnapshotController AssetSnapshot { get; set; } = null!;

    [Authored]
    private TextGraphic NameTextfield { get; set; } = null!;

    [Authored]
    private InWorldPriceTag PriceTag { get; set; } = null!;

    [Authored]
    private SceneObject VipBadge { get; set; } = null!;

    /// <summary>Shows an item. Null hides the panel.</summary>
    public void Show(VYXItemRelation? item)
    {
        // Must run before the field is overwritten, or the previous item would go on recolouring
        // the new item's snapshot.
        shown?.ColorsChanged -= OnColorChanged;
        shown = item;
        SceneObject.SetActive(item is not null);
        if (item is null)
            return;

        item.ColorsChanged += OnColorChanged;
        AssetSnapshot.LoadSnapshot(item.SnapshotKey(), item.Colors);
        NameTextfield.Text = item.DisplayName();
        // An item without a listing passes a null price here and gets no VIP badge below.
        PriceTag.Show(item.Listing?.Price);
        VipBadge.SetActive(item.Listing?.IsVip == true);
    }

    protected override void Release()
    {
        shown?.ColorsChanged -= OnColorChanged;
        base.Release();
    }

    private void OnColorChanged(IContentWithColors content) => AssetSnapshot.UpdateSnapshotColors(content.Colors, useMask: true);
}
