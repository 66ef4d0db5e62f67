/*
 * SetupComponents finds the row's parts by their ids, and RenderModel then fills them from the
 * current model. Follow keeps the row subscribed to the item on show and to no other. A change of
 * colours renders the whole row again, while a change of selection only switches the outline.
 * Reset ends the subscriptions, so that a row without an item no longer reacts.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A row of a basket. It shows the item in its colours and offers to adjust the item if that is possible.</summary>
public class VYX2ItemBasketRenderer : ItemBasketRenderer
{
    /// <summary>
    /// These ids must match the parts in the resource that GetResourceId names.
    /// </summary>
    internal const string ChooseButton = "e38ccad1-5961-407f-b8e1-dd2928883e5d";
    internal const string ColorButton = "06f4b671-2db9-4dfc-b0c7-877a4832f44d";
    internal const string AdjustButton = "5f1279b4-ec57-4bb9-b28a-f5cd09c39642";
    internal const string OutlineSelected = "52636d45-fa66-4aa6-b618-99a1b81d9817";
    internal const string OutlineDeselected = "3b027453-9905-4e67-84f9-0b54e95df32a";

    private VYXItemRelation? currentModel;
    private ButtonUI snapshotButton = null!;
    private ImageUI outlineSelected = null!;
    private ImageUI outlineDeselected = null!;

    /// <summary>Opens the colour picker. The screen that contains this row handles the clicks of this button and of the next one.</summary>
    public ButtonUI ColorPickerButton { get; private set; } = null!;

    public ButtonUI AdjustmentsButton { get; private set; } = null!;

    protected override string BackgroundImageId => "4d2fc9e2-1231-40bd-99f3-6e810d81b6a0";

    protected override string ContentSnapshotId => "5b131e28-6f5d-42f3-9f26-e9a67601c43a";

    protected override string RemoveButtonId => "acdabd20-0cfd-4bcb-852d-556892b168bd";

    public override string GetResourceId() => "vyx2_generic_basket_item_renderer";

    public override void RenderModel()
    {
        base.RenderModel();
        // This comes before the check, so that a model of another type also releases the former
        // item.
        Follow(Model as VYXItemRelation);
        if (currentModel is not { } item)
            return;

        // An item that cannot be adjusted gets neither buttons nor the deselected outline.
        snapshotButton.Visible = AdjustmentsButton.Visible = outlineDeselected.Visible = item.CanBeAdjustedByUser();
        ColorPickerButton.Visible = item.CanBeAdjustedByUser() && item.IsColorable();
        UpdateSelection(item);
    }

    public override void Reset()
    {
        Follow(null);
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        snapshotButton = Part<ButtonUI>(ChooseButton);
        // The handler reads currentModel at the time of the click, so one subscription serves all
        // items that the row shows in turn.
        snapshotButton.Clicked += () => currentModel?.Select();
        ColorPickerButton = Part<ButtonUI>(ColorButton);
        AdjustmentsButton = Part<ButtonUI>(AdjustButton);
        outlineSelected = Part<ImageUI>(OutlineSelected);
        outlineDeselected = Part<ImageUI>(OutlineDeselected);
        GetComponentByName<UIBase>("Owned")?.Visible = false;
    }

    private void UpdateSelection(IUsableItem item) => outlineSelected.Visible = item.IsSelected;

    /// <summary>
    /// Rendering calls Follow with the same item, which returns at once and leaves the
    /// subscriptions alone while the event is being raised.
    /// </summary>
    private void OnColorsChanged(IContentWithColors item) => RenderModel();

    private void Follow(VYXItemRelation? item)
    {
        if (item == currentModel)
            return;

        // Without this, a reused row would still react to the item it showed before.
        currentModel?.ColorsChanged -= OnColorsChanged;
        currentModel?.SelectedChanged -= UpdateSelection;
        currentModel = item;
        item?.ColorsChanged += OnColorsChanged;
        item?.SelectedChanged += UpdateSelection;
    }
}
