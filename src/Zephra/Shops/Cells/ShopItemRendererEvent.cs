namespace Zephra.Shops;

/// <summary>A cell of a shop was clicked.</summary>
public sealed class ShopItemRendererEvent(ShopItemRenderer itemRenderer, object eventType) : EventBase
{
    public ShopItemRenderer ItemRenderer { get; } = itemRenderer;

    /// <summary>Which of its buttons; the game says what kinds there are.</summary>
    public object EventType { get; } = eventType;

    public T? GetModel<T>()
        where T : class => (T?)ItemRenderer.Model;
}
