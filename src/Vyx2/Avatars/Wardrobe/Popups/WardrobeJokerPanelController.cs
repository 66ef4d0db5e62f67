using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Hud;

namespace Vyx2.Avatars;

/// <summary>Shows the item panel while the selected item is one that the player would have to buy.</summary>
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
        // The colour picker and the face sliders belong to the item that was selected before.
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        // Without a container for the panel, the item was selected in another screen above the wardrobe, for example in the player's own profile.
        if (Selection.Item is not VYXItemRelation item || item.IsOwnedOrFree() || Managers.UIManager.GetInstance(WardrobeLayout.JokerPanelContainer) is not { } place)
        {
            CloseJokerPanel();
            return;
        }

        // The face sliders use this value. It could still be the item of the last clicked cell, which the player may already own.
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
