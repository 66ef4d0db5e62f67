/*
 * Keeps track of the colour picker with one flag, so that a second one is not opened over the
 * first. The flag is set when the picker is requested and cleared only when its closed event
 * arrives. Other wardrobe clicks and popups merely publish a request to close.
 */
using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Opens the colour picker for the item in the panel. Closes it when the player clicks another button or opens a popup.</summary>
public sealed class WardrobeColorPickerController : WardrobePopupController
{
    private bool colorPickerIsOpen;

    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<ColorPickerViewClosedEvent>(OnColorPickerClosed);
    }

    protected override void HandleUIEvent(WardrobeUIEvent e)
    {
        // A click on the picker button while the picker is open lands in the else branch, so the
        // same button also closes it.
        if (e.Type == WardrobeUIEvent.EventType.ClickedColorPickerButton && !colorPickerIsOpen)
            OpenColorPicker();
        else
            EventBus.Instance.Publish(new CloseColorPickerViewEvent());
    }

    protected override void HandleWardrobePopupEvent(WardrobePopupEvent e) => EventBus.Instance.Publish(new CloseColorPickerViewEvent());

    private void OpenColorPicker()
    {
        var values = Managers.GlobalValuesManager;
        // Without a current shop or colour layers nothing is announced and the flag stays false,
        // so the next click can try again.
        if (values.Get<CurrentShopController, ShopController>() is not { } shop || values.Get<TargetJokerPanelColorLayers, ColorLayerModel[]>() is not { } layers)
            return;

        // This controller hears its own announcement and answers with a request to close the
        // picker. The announcement must therefore come before the request to open it.
        AnnounceOpened(WardrobePopupType.ColorPicker);
        colorPickerIsOpen = true;
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(shop.CurrentColorPalettes, layers, WardrobeLayout.Find(WardrobeLayout.ColorPickerContainer)));
    }

    private void OnColorPickerClosed(ColorPickerViewClosedEvent e)
    {
        colorPickerIsOpen = false;
        AnnounceClosed(WardrobePopupType.ColorPicker);
    }
}
