namespace Zephra.Shops;

/// <summary>Published when a cell of a shop was clicked.</summary>
public sealed class ShopItemRendererEvent(ShopItemRenderer itemRenderer, object eventType) : EventBase
{
    public ShopItemRenderer ItemRenderer { get; } = itemRenderer;

    /// <summary>Tells which of the cell's buttons was clicked; each game defines its own values.</summary>
    public object EventType { get; } = eventType;

    public T? GetModel<T>()
        where T : class => (T?)ItemRenderer.Model;
}
