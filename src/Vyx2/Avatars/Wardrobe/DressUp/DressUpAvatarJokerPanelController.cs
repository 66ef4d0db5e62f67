/*
 * Connects the dress-up item panel to its editors. When the panel asks for colours, the item is
 * split into colour layers, the picker edits those layers, and each change is written back to the
 * item. Face sliders open in a popup of their own. A new selection closes both editors, because
 * they edit the item chosen before.
 */
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Hud;

namespace Vyx2.Avatars;

/// <summary>Opens the colour picker and the face sliders for the item in the panel.</summary>
public sealed class DressUpAvatarJokerPanelController : JokerPanelControllerBase
{
    private ColorLayerModel[] colorLayers = [];
    /// <summary>
    /// The item that colorLayers was made from. It is stored because the panel may show another
    /// item by the time a layer changes.
    /// </summary>
    private VYXItemRelation? coloredItem;

    protected override Type JokerPanelType => typeof(DressUpAvatarJokerPanel);

    private DressUpAvatarJokerPanel Panel => (DressUpAvatarJokerPanel)JokerPanelLoadable!;

    public override void Initialize(Transform? jokerPanelContainer)
    {
        base.Initialize(jokerPanelContainer);
        Selection.SelectionUpdated += CloseEditors;
    }

    protected override void OnJokerPanelLoadableLoaded()
    {
        // Passes the setting on as soon as the panel has loaded, since its toggle does not exist
        // before.
        Panel.HasFavoritesToggle = HasFavoritesToggle;
        base.OnJokerPanelLoadableLoaded();
    }

    protected override void HookUpButtons()
    {
        base.HookUpButtons();
        Panel.ClickedColorPickerButton += OnColorPickerButtonClicked;
        Panel.ClickedFaceAdjustmentButton += OnFaceAdjustmentButtonClicked;
    }

    protected override void UnhookButtons()
    {
        Panel.ClickedColorPickerButton -= OnColorPickerButtonClicked;
        Panel.ClickedFaceAdjustmentButton -= OnFaceAdjustmentButtonClicked;
        base.UnhookButtons();
    }

    protected override void OnDestroyed()
    {
        // SelectionUpdated is an event of the class Selection and outlives this controller, so the
        // handler from Initialize must be removed.
        Selection.SelectionUpdated -= CloseEditors;
        CleanUpColorLayers();
        FavoritesController.CleanUp();
        base.OnDestroyed();
    }

    /// <summary>Closes the colour picker and the face sliders, which belong to the item that was selected before.</summary>
    private static void CloseEditors()
    {
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
    }

    private void OnColorPickerButtonClicked(VYXItemRelation item)
    {
        // Without a current shop handler or its palettes there is nothing to choose from, so the
        // click has no effect.
        if (this.Get<GenericShopController>()!.GetCurrentShopHandler()?.CurrentColorPalettes() is not { } palettes)
            return;

        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        // Must come before colorLayers is replaced, or the old layers would keep their handler and
        // could no longer be released.
        CleanUpColorLayers();
        (coloredItem, colorLayers) = (item, item.ToColorLayers());
        foreach (var layer in colorLayers)
            layer.OnModelUpdated += OnColorsChanged;
        PopupController!.ShowColorPicker(palettes, colorLayers, ShopPopupController.ShopPopupLayer.LayerInFront);
    }

    private void OnFaceAdjustmentButtonClicked(VYXItemRelation item)
    {
        // Closes an open colour picker too, so that only one editor is in front.
        CloseEditors();
        PopupController!.ShowLoadablePopup(Managers.UIManager.Open<FaceAdjustmentWindowV2>(), ShopPopupController.ShopPopupLayer.LayerInFront);
    }

    /// <summary>
    /// Writes the colours of all layers in layer order, even if one changed. With layers red, blue
    /// and green, turning the second white gives red, white, green.
    /// </summary>
    private void OnColorsChanged() => coloredItem!.Colors = [.. colorLayers.Select(layer => layer.SelectedColor)];

    private void CleanUpColorLayers()
    {
        foreach (var layer in colorLayers)
            layer.Release(OnColorsChanged);
        // Emptying the array makes a second call harmless, for instance when the controller is
        // destroyed after the picker was never opened.
        colorLayers = [];
    }
}
