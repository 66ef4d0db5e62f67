using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A cell that publishes its clicks as a <see cref="ShopItemRendererEvent"/>.</summary>
public abstract class ShopItemRenderer : ItemListRendererBase
{
    public void DispatchEvent(object eventType) => EventBus.Instance.Publish(new ShopItemRendererEvent(this, eventType));
}
