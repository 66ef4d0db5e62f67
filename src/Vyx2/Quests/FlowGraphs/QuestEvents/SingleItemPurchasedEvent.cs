namespace Vyx2.Quests;

/// <summary>Starts a flow when the player buys a certain item, but not in the wardrobe or a hosted shop: it follows a <see cref="Shops.PurchaseSuccessEvent"/>.</summary>
public sealed class SingleItemPurchasedEvent : FlowEventUnit
{
    private readonly ValueInput<string> itemShopId;

    public SingleItemPurchasedEvent() => itemShopId = AddValueInput("ItemShopId", "");

    public override string EventName => VYXEvents.SingleItemPurchased;

    public override bool ShouldTrigger(object? argument) => argument is string id && id == itemShopId.Value;
}
