namespace Vyx2.Quests;

/// <summary>Starts a flow when the player buys a certain item.</summary>
public sealed class SingleItemPurchasedEvent : FlowEventUnit
{
    private readonly ValueInput<string> itemShopId;

    public SingleItemPurchasedEvent() => itemShopId = AddValueInput("ItemShopId", "");

    public override string EventName => VYXEvents.SingleItemPurchased;

    public override bool ShouldTrigger(object? argument) => argument is string id && id == itemShopId.Value;
}
