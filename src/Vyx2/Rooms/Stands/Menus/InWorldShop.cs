using Engine.UI;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A shop that is drawn as a thing of the world, such as a menu card. A <see cref="GenericShopController"/> beside it does the selling.</summary>
public sealed class InWorldShop : View
{
    /// <summary>Those that the template has placed, and then those made for the listings.</summary>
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

    /// <summary>It is seen together with the card of the selected item.</summary>
    [Authored]
    private Transform? ColorPickerContainer { get; set; }

    public void Initialize(int itemCount)
    {
        for (var i = 0; PopulateItemsAtRuntime && i < itemCount; i++)
            ItemRenderers.Add(ItemRendererTemplate!.Instantiate(ItemRendererParent).Get<InWorldShopItemRenderer>()!);
    }

    protected override void OnStarted()
    {
        // Every host hears of every purchase, and all share the selection.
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
