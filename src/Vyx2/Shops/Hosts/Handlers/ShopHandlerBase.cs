using Zephra.Shops;
using Zephra.UI;
using static Vyx2.Shops.VYXShopItemRendererConstants;

namespace Vyx2.Shops;

/// <summary>Controls one of the shops of a <see cref="GenericShopController"/>. Subclasses know how its screen is built.</summary>
public abstract class ShopHandlerBase : IDisposable
{
    public event Action<VYXItemRelation>? ItemRendererClicked;

    public event Action<VYXItemRelation>? RemoveButtonClicked;

    public event Action<VYXItemRelation>? BuyButtonClicked;

    public event Action<ShopCategoryEventData>? CategoryChanged;

    /// <summary>Loads the shop, and shows it unless it was hidden in the meantime.</summary>
    public abstract void Initialize(GenericShopController host, string shopConfigNameOrLookUpId, RectTransform? shopContainer, bool useTweenForFirstShopSwitch);

    public abstract void Show(bool useTween);

    /// <summary>Hides the shop. If another slide starts before the end, <paramref name="onComplete"/> is not called.</summary>
    public abstract void Hide(Action onComplete, bool useTween);

    public abstract void Minimize();

    public abstract void SetVisibility(bool isVisible);

    public abstract void Reload();

    public abstract ColorPalette[]? CurrentColorPalettes();

    public abstract void Dispose();

    protected void OnItemRendererClicked(ShopItemRendererEvent e)
    {
        var receivers = e.EventType switch
        {
            ClickEventType.MainButton => ItemRendererClicked,
            ClickEventType.RemoveButton => RemoveButtonClicked,
            ClickEventType.BuyButton => BuyButtonClicked,
            _ => null,
        };
        if (e.ItemRenderer.Model is VYXItemRelation item)
            receivers?.Invoke(item);
    }

    protected void OnItemClicked(VYXItemRelation item) => ItemRendererClicked?.Invoke(item);

    protected void OnCategoryChanged(ShopCategoryEventData data) => CategoryChanged?.Invoke(data);
}
