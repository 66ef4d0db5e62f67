/*
 * Shows one item in a slot and reports clicks on it. SetItemRelation fills or empties the slot and
 * refreshes the badges, the name, the price and the picture. OnCreated forwards clicks on the
 * button as Clicked, with the slot itself as argument, so that one handler can serve all slots and
 * read ItemRelation.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>One slot of an <see cref="InWorldShop"/>, which shows an item and its price.</summary>
public sealed class InWorldShopItemRenderer : Component
{
    public event Action<InWorldShopItemRenderer>? Clicked;

    public IItemRelation? ItemRelation { get; private set; }

    [Authored]
    private Button MainButton { get; set; } = null!;

    [Authored]
    private SnapshotController? AssetSnapshot { get; set; }

    [Authored]
    private TextGraphic? NameTextfield { get; set; }

    [Authored]
    private InWorldPriceTag PriceTag { get; set; } = null!;

    [Authored]
    private SceneObject VipBadge { get; set; } = null!;

    [Authored]
    private SceneObject GirlIcon { get; set; } = null!;

    [Authored]
    private SceneObject BoyIcon { get; set; } = null!;

    [Authored]
    private SceneObject? OwnedMark { get; set; }

    /// <summary>
    /// Null empties the slot: the button, badges and icons are hidden, and the name and price are
    /// cleared.
    /// </summary>
    public void SetItemRelation(IItemRelation? itemRelation)
    {
        ItemRelation = itemRelation;
        // Comparing with true turns the null of a missing item into false.
        var (isForGirls, isForBoys) = (itemRelation?.Item.HasTag(ItemTags.Girl) == true, itemRelation?.Item.HasTag(ItemTags.Boy) == true);
        MainButton.SceneObject.SetActive(itemRelation is not null);
        VipBadge.SetActive(itemRelation?.Listing?.IsVip == true);
        // An icon appears only if exactly one of the tags is set. An item with both tags shows
        // neither icon, just like an item with none.
        GirlIcon.SetActive(isForGirls && !isForBoys);
        BoyIcon.SetActive(isForBoys && !isForGirls);
        PriceTag.Show(itemRelation?.Listing?.Price);
        NameTextfield?.Text = (itemRelation as VYXItemRelation)?.DisplayName() ?? "";
        // Items without a snapshot, and null, leave the previous picture loaded.
        if (itemRelation is IContentWithSnapshot content)
            AssetSnapshot?.LoadSnapshot(content.SnapshotKey(), (itemRelation as IContentWithColors)?.DefaultColors);
    }

    /// <summary>Marks the item as already owned. Only for items that can be bought once.</summary>
    public void ShowAsOwned()
    {
        // Disables the button but leaves it visible, so the item can still be seen.
        MainButton.Enabled = false;
        PriceTag.SceneObject.SetActive(false);
        OwnedMark?.SetActive(true);
    }

    protected override void OnCreated() => MainButton.Clicked.Add(() => Clicked?.Invoke(this));
}
