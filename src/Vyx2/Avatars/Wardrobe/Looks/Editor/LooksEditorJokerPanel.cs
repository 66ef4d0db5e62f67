/*
 * Passes the clicks for the selected sticker on: flipping and layer order go to the manipulator,
 * cloning and removal to the editor, and recolouring opens the colour picker. SetContext supplies
 * the manipulator and the editor; until then, the buttons that need them do nothing.
 */
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The panel for the selected sticker in a look. It has no buy button, because publishing offers all items together.</summary>
public sealed class LooksEditorJokerPanel : EditorJokerPanel
{
    private const string ColorPickerContainerId = "looks-colours";

    private UGCManipulator2D? manipulator;
    private DressingRoomLooksEditor? editor;

    public void SetContext(UGCManipulator2D manipulator, DressingRoomLooksEditor editor) => (this.manipulator, this.editor) = (manipulator, editor);

    protected override void SetupButtons()
    {
        base.SetupButtons();
        BuyButtonContainer?.Visible = false;
    }

    protected override void OnClickedFlipButton() => manipulator?.Flip();

    protected override void OnClickedRecolourButton()
    {
        // The picker needs a selected element, its shop item and a live shop, whose current
        // palettes it offers. If one is missing, the click has no effect.
        if (TargetItem is { } target && ItemRelation is { } item && Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>().OrNull() is { } shop)
        {
            ColorPickerController.Show(
                target.UgcElement, item, shop.CurrentColorPalettes, Managers.UIManager.GetInstance(ColorPickerContainerId)!.Transform, hideCloseButton: false, allowCustomColor: true);
        }
    }

    protected override void OnClickedLayerUpButton() => manipulator?.MoveForward();

    protected override void OnClickedLayerDownButton() => manipulator?.MoveBack();

    protected override void OnClickedCloneButton()
    {
        // Cloning is asynchronous, and the click handler returns without waiting for the new
        // sticker.
        if (TargetItem is { } target)
            editor?.AddClonedSticker(target.UgcElement).Detach("A sticker was not cloned");
    }

    protected override void OnClickedRemoveButton()
    {
        if (TargetItem is { } target)
            editor?.DeleteElement(target.UgcElement);
    }
}
