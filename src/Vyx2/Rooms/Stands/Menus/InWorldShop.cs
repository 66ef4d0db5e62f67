using Engine.UI;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// A shop that looks like an object of the world, such as a menu card. Purchases are handled by a <see cref="GenericShopController"/> on the same
/// object.
/// </summary>
public sealed class InWorldShop : View
{
    /// <summary>All slots for items: first those that are part of the template, then those created at runtime.</summary>
    public List<InWorldShopItemRenderer> ItemRenderers { get; set; } = [];

    [Authored]
    private bool PopulateItemsAtRuntime { get; set; }

    [Authored]
    private Template? ItemRendererTemplate { get; set; }

    [Authored]
    private Transform? ItemRendererParent { get; set; }

    [Authored]
    private string ShopLookUpId { get; set; } = "";

    [Authored]
    private Button BackgroundButton { get; set; } = null!;

    [Authored]
    private Button? CloseButton { get; set; }

    [Authored]
    private Transform? JokerPanelContainer { get; set; }

    /// <summary>Contains the colour picker. Visible only while a colourable item is selected.</summary>
    [Authored]
    private Transform? ColorPickerContainer { get; set; }

    public void Initialize(int itemCount)
    {
        for (var i = 0; PopulateItemsAtRuntime && i < itemCount; i++)
            ItemRenderers.Add(ItemRendererTemplate!.Instantiate(ItemRendererParent).Get<InWorldShopItemRenderer>()!);
    }

    protected override void OnStarted()
    {
        // Other open shops must close, because all shops share one selection and react to each other's purchases.
        EventBus.Instance?.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.CloseCurrentShop));

        var host = this.Get<GenericShopController>()!;
        host.Initialize(shops: null, JokerPanelContainer, popupContainer: null, ColorPickerContainer);
        host.SwitchShop(ShopLookUpId, useTween: false);
        BackgroundButton.Clicked.Add(Close);
        CloseButton?.Clicked.Add(Close);
        Selection.SelectionUpdated += UpdateColorPicker;
    }

    protected override void Release()
    {
        Selection.SelectionUpdated -= UpdateColorPicker;
        base.Release();
    }

    private void UpdateColorPicker() => ColorPickerContainer.OrNull()?.SceneObject.SetActive(Selection.Item is VYXItemRelation item && item.IsColorable());
}
