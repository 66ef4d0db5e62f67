using Zephra.Avatars;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens popups in a shop's own container, one on each layer. Reports when the shop is covered and when it is free again.</summary>
public sealed class ShopPopupController
{
    private readonly UILoadable?[] currentLoadablePopups = new UILoadable?[2];
    private readonly View?[] currentTemplatePopups = new View?[2];
    private Transform popupContainer = null!;
    private int popupsOpening;
    private bool isReplacingPicker;

    /// <summary>The layers of popups. A new popup closes those on its own layer and on the layers in front of it.</summary>
    public enum ShopPopupLayer
    {
        LayerInFront = 0,
        LayerBehind = 1,
    }

    public void Initialize(Transform container) => popupContainer = container;

    public void ShowLoadablePopup(UILoadable popup, ShopPopupLayer layer)
    {
        if (currentLoadablePopups.Contains(popup))
            return;

        popupsOpening++;
        CloseCurrentPopups(layer);
        currentLoadablePopups[(int)layer] = popup;
        popup.Transform.SetParent(popupContainer, keepWorldPlacement: false);
        Announce(ShopPopupEvent.EventType.PopupOpened);
        popupsOpening--;
        popup.Closed += closed => OnPopupClosed(currentLoadablePopups, closed);
    }

    /// <summary>Opens a popup from a template. Returns null if that fails; the failure is logged.</summary>
    public async Task<T?> ShowTemplatePopup<T>(string address, ShopPopupLayer layer, CancellationToken token)
        where T : View
    {
        popupsOpening++;
        try
        {
            CloseCurrentPopups(layer);
            if (await Managers.ViewManager.OpenTemplateAsync<T>(address, popupContainer, token) is not { } popup)
                return null;

            // Another popup may have opened while this one was loading.
            CloseCurrentPopups(layer);
            currentTemplatePopups[(int)layer] = popup;
            popup.Destroyed += _ => OnPopupClosed(currentTemplatePopups, popup);
            Announce(ShopPopupEvent.EventType.PopupOpened);
            return popup;
        }
        finally
        {
            popupsOpening--;
            DispatchEventIfAllPopupsAreClosed();
        }
    }

    /// <summary>Opens the colour picker. It belongs to no layer, so no other popup closes.</summary>
    public void ShowColorPicker(ColorPalette[] colorPalettes, ColorLayerModel[] colorLayers, ShopPopupLayer layer)
    {
        isReplacingPicker = Managers.ViewManager.GetExistingViewByType<ColorPickerView>() is { ViewModel: not null };
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(colorPalettes, colorLayers, popupContainer));
        EventBus.Instance.UnbindFromEvent<ColorPickerViewClosedEvent>(OnColorPickerClosed);
        EventBus.Instance.BindToEvent<ColorPickerViewClosedEvent>(OnColorPickerClosed);
        Announce(ShopPopupEvent.EventType.PopupOpened);
    }

    private static void Announce(ShopPopupEvent.EventType type) => EventBus.Instance.Publish(new ShopPopupEvent(type));

    private void CloseCurrentPopups(ShopPopupLayer layer)
    {
        for (var slot = 0; slot <= (int)layer; slot++)
        {
            currentLoadablePopups[slot].OrNull()?.Close();
            currentTemplatePopups[slot].OrNull()?.Close();
        }
    }

    private void OnPopupClosed<T>(T?[] slots, T popup)
        where T : class
    {
        if (Array.IndexOf(slots, popup) is >= 0 and var slot)
            slots[slot] = null;
        DispatchEventIfAllPopupsAreClosed();
    }

    private void OnColorPickerClosed(ColorPickerViewClosedEvent e)
    {
        // The previous colour picker, which this one replaced, reports its closing only now.
        if (isReplacingPicker)
        {
            isReplacingPicker = false;
            return;
        }

        EventBus.Instance.UnbindFromEvent<ColorPickerViewClosedEvent>(OnColorPickerClosed);
        DispatchEventIfAllPopupsAreClosed();
    }

    private void DispatchEventIfAllPopupsAreClosed()
    {
        if (popupsOpening == 0 && currentLoadablePopups.All(popup => popup is null) && currentTemplatePopups.All(popup => popup is null))
            Announce(ShopPopupEvent.EventType.AllPopupsClosed);
    }
}
