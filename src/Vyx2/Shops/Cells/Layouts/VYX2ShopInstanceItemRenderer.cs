/*
 * Draws a shop cell on top of what the base cell draws. SetupComponents looks up the VIP badge,
 * which each RenderModel then switches, and a click is published on the event bus after the base
 * handling. The seasonal price icon arrives later, from an awaited lookup.
 */
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of an item that is for sale.</summary>
public class VYX2ShopInstanceItemRenderer : VYX2ItemCell
{
    private UIBase? vipBadge;

    /// <summary>
    /// An item with an inventory entry does not count as VIP here, even if its listing is VIP.
    /// </summary>
    public virtual bool IsVipItem() => GetItemRelation() is { InventoryRelation: null, Listing.IsVip: true };

    public override void RenderModel()
    {
        base.RenderModel();
        vipBadge?.SceneObject.SetActive(IsVipItem());
        SetupTag();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        vipBadge = GetComponentByName<UIBase>("VipBadge");
    }

    protected override void SetSeasonalCurrencyIcon() => ShowSeasonalIcon(GetItemRelation()).Detach("A price has no sign");

    protected override void Click()
    {
        base.Click();
        EventBus.Instance.Publish(new ShopItemRendererClickedEvent(ItemRendererEventType.Unowned, this));
    }

    private async Task ShowSeasonalIcon(VYXItemRelation? item)
    {
        var currency = await SeasonalCurrencyHelper.GetDefinitionIfActive(item?.Listing?.Price?.Currency, Lifetime);
        // The cell may have been given another item during the await, so a late result is dropped
        // unless its item is still the Model.
        if (currency?.ShopRendererIconStyle is not { } style || item != Model)
            return;

        CurrencyIcon?.SetStyle(style);
        CurrencyIcon?.SceneObject.SetActive(true);
    }
}
