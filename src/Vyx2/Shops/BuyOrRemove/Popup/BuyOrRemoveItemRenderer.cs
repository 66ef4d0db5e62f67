/*
 * Draws one row of the buy-or-remove list and turns clicks into calls on its model, which raises
 * the events that the popup handles. SetModel binds the row to the model, so a swapped
 * ItemRelation redraws the row and a changed IsRemoved switches its buttons. The row also
 * subscribes to the item it shows, and Follow keeps that subscription on one item at a time.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class BuyOrRemoveItemRenderer : ZephraItemRenderer<BuyOrRemoveItemRendererModel>
{
    private BuyOrRemoveItemRendererModel model = null!;
    /// <summary>
    /// The item whose events the row is subscribed to; changed only by Follow.
    /// </summary>
    private VYXItemRelation? item;

    [Authored]
    private TextGraphic NameTextfield { get; set; } = null!;

    [Authored]
    private VYX2GameContentSnapshotUI ContentSnapshot { get; set; } = null!;

    [Authored]
    private SceneObject VipBadge { get; set; } = null!;

    [Authored]
    private SceneObject IsColorableImage { get; set; } = null!;

    [Authored]
    private SceneObject IsAdjustableImage { get; set; } = null!;

    [Authored]
    private SceneObject IsInUseImage { get; set; } = null!;

    [Authored]
    private SceneObject IsSelectedImage { get; set; } = null!;

    [Authored]
    private Button SnapshotButton { get; set; } = null!;

    [Authored]
    private Button RemoveButton { get; set; } = null!;

    /// <summary>Puts a removed item back. The button covers the whole row and dims it.</summary>
    [Authored]
    private Button ReaddButton { get; set; } = null!;

    [Authored]
    private BuyButtonController BuyButtonController { get; set; } = null!;

    [Authored]
    private SceneObject OwnedTextfield { get; set; } = null!;

    public override void SetModel(BuyOrRemoveItemRendererModel model)
    {
        base.SetModel(model);
        this.model = model;
        Bind(nameof(model.ItemRelation)).To(OnItemRelationChanged);
        Bind(nameof(model.IsRemoved)).To(UpdateButtons);
    }

    public override void Reset()
    {
        // Unsubscribes from the item, so that it does not redraw a row that no longer shows it.
        Follow(null);
        base.Reset();
    }

    protected override void OnCreated()
    {
        // The handlers read the model field when clicked, so a renderer given another model acts
        // on that one.
        BuyButtonController.ClickedBuyButton += () => model.Buy();
        RemoveButton.Clicked.Add(() => model.IsRemoved = true);
        ReaddButton.Clicked.Add(() => model.IsRemoved = false);
        SnapshotButton.Clicked.Add(() => EventBus.Instance.Publish(new BuyOrRemoveEvent(BuyOrRemoveEvent.EventType.ItemRendererClicked) { ShopItem = item }));
    }

    protected override void OnRemoved()
    {
        Follow(null);
        base.OnRemoved();
    }

    private void OnItemRelationChanged()
    {
        var shown = model.ItemRelation;
        var isForSale = shown.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);
        // Must come before UpdateSelection, which reads the item field set here.
        Follow(shown);
        NameTextfield.Text = shown.DisplayName();
        ContentSnapshot.Generate();
        ContentSnapshot.Show(shown);
        VipBadge.SetActive(shown.IsVIP());
        IsColorableImage.SetActive(isForSale && shown.IsColorable());
        // Colourable items show only the colour sign, even if they can be adjusted too.
        IsAdjustableImage.SetActive(isForSale && shown.CanBeAdjustedByUser() && !shown.IsColorable());
        BuyButtonController.SetModel(shown);
        OwnedTextfield.SetActive(!isForSale);
        UpdateSelection(shown);
        UpdateButtons();
    }

    private void UpdateSelection(IUsableItem changed)
    {
        // An item that is both used and selected shows only the selected sign.
        IsInUseImage.SetActive(changed is { IsUsed: true, IsSelected: false } && item!.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false));
        IsSelectedImage.SetActive(changed.IsSelected);
    }

    private void UpdateButtons()
    {
        // An owned item with CanBeRemoved false gets no remove button; the same item unowned does.
        RemoveButton.SceneObject.SetActive(!model.IsRemoved && (model.CanBeRemoved || !model.ItemRelation.IsOwned()));
        ReaddButton.SceneObject.SetActive(model.IsRemoved);
    }

    private void OnColorsChanged(IContentWithColors changed) => ContentSnapshot.UpdateMaterial(changed.Colors, useMask: false);

    private void Follow(VYXItemRelation? next)
    {
        // Unsubscribing first means that following the same item twice leaves one subscription;
        // null only unsubscribes.
        item?.IsUsedChanged -= UpdateSelection;
        item?.SelectedChanged -= UpdateSelection;
        item?.ColorsChanged -= OnColorsChanged;
        item = next;
        item?.IsUsedChanged += UpdateSelection;
        item?.SelectedChanged += UpdateSelection;
        item?.ColorsChanged += OnColorsChanged;
    }
}
