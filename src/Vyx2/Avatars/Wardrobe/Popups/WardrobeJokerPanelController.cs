using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Hud;

namespace Vyx2.Avatars;

/// <summary>Shows the item panel while something is selected that the player would have to buy.</summary>
public sealed class WardrobeJokerPanelController : ZephraBehaviour
{
    private ClothesShopJokerPanel? jokerPanel;

    protected override void OnAwake()
    {
        this.Listen<WardrobePopupEvent>(HandleWardrobePopupEvent);
        WardrobeModel.Instance.CurrentModeUpdated += CloseJokerPanelAndDeselectRenderer;
        WardrobeModel.Instance.SelectedTabUpdated += CloseJokerPanelAndDeselectRenderer;
        Selection.SelectionUpdated += OnSelectionUpdated;
    }

    protected override void OnDestroyed()
    {
        WardrobeModel.Instance.CurrentModeUpdated -= CloseJokerPanelAndDeselectRenderer;
        WardrobeModel.Instance.SelectedTabUpdated -= CloseJokerPanelAndDeselectRenderer;
        Selection.SelectionUpdated -= OnSelectionUpdated;
    }

    private void OnSelectionUpdated()
    {
        // Picker and sliders belong to the item that was selected before.
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        // What is picked before the panel has its place belongs to a screen over the wardrobe, as to the own stage.
        if (Selection.Item is not VYXItemRelation item || item.IsOwnedOrFree() || Managers.UIManager.GetInstance(WardrobeLayout.JokerPanelContainer) is not { } place)
        {
            CloseJokerPanel();
            return;
        }

        // The sliders would otherwise change the item of the cell that was clicked last, which the player may own.
        Managers.GlobalValuesManager.Set<TargetItemRelation>(item);
        jokerPanel = ClothesShopJokerPanel.Open(item);
        jokerPanel.PlaceIn(place.RectTransform);
    }

    private void CloseJokerPanel()
    {
        jokerPanel.OrNull()?.Close();
        jokerPanel = null;
    }

    private void CloseJokerPanelAndDeselectRenderer()
    {
        CloseJokerPanel();
        Selection.Item = null;
    }

    private void HandleWardrobePopupEvent(WardrobePopupEvent e)
    {
        if (e.Type is not (WardrobePopupType.ColorPicker or WardrobePopupType.FacePartsAdjuster))
            CloseJokerPanelAndDeselectRenderer();
    }
}
