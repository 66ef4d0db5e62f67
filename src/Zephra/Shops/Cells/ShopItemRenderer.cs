using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A cell whose clicks reach those who listen to its shop.</summary>
public abstract class ShopItemRenderer : ItemListRendererBase
{
    public void DispatchEvent(object eventType) => EventBus.Instance.Publish(new ShopItemRendererEvent(this, eventType));
}
