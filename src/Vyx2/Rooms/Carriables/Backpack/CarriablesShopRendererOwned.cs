using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows an item of the backpack and how many pieces of it the player owns.</summary>
public sealed class CarriablesShopRendererOwned : HorizontalShopOwnedItemRenderer
{
    public override void RenderModel()
    {
        base.RenderModel();
        if (GetItemRelation()?.InventoryRelation?.Count is { } count)
            SetCounterText(int.CreateSaturating(count));
        else
            HideNotification();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController!.IsIgnoringClicksWhenSelected = false;
    }

    protected override void DispatchClickEvent() =>
        EventBus.Instance.Publish(new CarriablesInventoryEvent(CarriablesInventoryEvent.EventType.RendererClicked) { ItemRenderer = this });
}
