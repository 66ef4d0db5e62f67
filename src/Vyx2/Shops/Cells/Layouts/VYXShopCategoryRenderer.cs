using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A tab that publishes an event when it is drawn, so that other code can click it for the player.</summary>
public sealed class VYXShopCategoryRenderer : ShopCategoryRenderer
{
    public void SimulateClick() => Click();

    public override void RenderModel()
    {
        EventBus.Instance.Publish(new ItemRendererUpdatedEvent(ItemRendererUpdatedEvent.EventType.Category, this));
        base.RenderModel();
    }
}
