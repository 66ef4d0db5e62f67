/*
 * Draws an item in a cell and keeps the cell in step with the item's events. RenderModel
 * subscribes to the new item through Follow and then calls Render; Reset and Release unsubscribe
 * again. Later changes of use, selection or colours arrive at the On handlers, which update only
 * the part concerned. Clicks are not handled here but passed on to LoadableItemRenderer.
 * Subclasses extend Render, ResetView and the handlers, and should call the base versions.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Shops;
using static Vyx2.Shops.VYXShopItemRendererConstants;

namespace Vyx2.Shops;

/// <summary>Draws one item in a cell: picture, name, price and marks. A template leaves out the parts that it does not need.</summary>
public class GenericItemRenderer : ZephraBehaviour
{
    [NotAuthored]
    public GenericItemRendererLoadable? LoadableItemRenderer { get; set; }

    /// <summary>
    /// Read only while an item is being drawn, so it has to be set before RenderModel; a later
    /// change does not redraw the cell.
    /// </summary>
    public bool ShowsPriceOfFreeItems { get; set; } = true;

    protected IUsableItem? Model { get; private set; }

    [Authored]
    protected VYX2GameContentSnapshotUI ContentSnapshot { get; private set; } = null!;

    [Authored]
    protected RectTransform? ProfileSnapshotContainer { get; private set; }

    [Authored]
    protected TextGraphic? NameTextfield { get; private set; }

    [Authored]
    protected SceneObject? VipImage { get; private set; }

    [Authored]
    protected NotificationCounter? Counter { get; private set; }

    [Authored]
    protected SceneObject? PriceContainer { get; private set; }

    [Authored]
    protected TextGraphic? PriceTextfield { get; private set; }

    [Authored]
    protected SceneObject? GlintcoinIcon { get; private set; }

    [Authored]
    protected SceneObject? DiamondIcon { get; private set; }

    [Authored]
    protected Button? MainButton { get; private set; }

    [Authored]
    protected ItemRendererRemoveButton? RemoveButton { get; private set; }

    [Authored]
    protected SceneObject? IsInUseImage { get; private set; }

    [Authored]
    protected SceneObject? IsSelectedImage { get; private set; }

    [Authored]
    protected ShopItemRendererTag? RendererTag { get; private set; }

    public VYX2GameContentSnapshotUI GetContentSnapshot() => ContentSnapshot;

    public void RenderModel(IUsableItem? model)
    {
        // Null does not clear the cell, only Reset does. The item already shown is not drawn again
        // either, unless Reset came in between.
        if (model is null || model == Model)
            return;

        Follow(model);
        Render();
    }

    public void Reset()
    {
        // Comes before ResetView, so that overrides already find Model null and can hide what
        // depends on it.
        Follow(null);
        ResetView();
    }

    protected virtual void ResetView()
    {
        NameTextfield?.Text = "";
        foreach (var part in (SceneObject?[])[ContentSnapshot.OrNull()?.SceneObject, PriceContainer, VipImage, IsInUseImage, IsSelectedImage])
            part.OrNull()?.SetActive(false);
    }

    protected virtual void Render()
    {
        if (Model is VYXItemRelation item)
            RenderItem(item);
        else
            Log.Info("GenericItemRenderer can't render type: " + Model?.GetType().Name);
        // Without a tween, because a cell that gets another item has to take on that item's size
        // at once. Models of other types get at least their selection marks here.
        UpdateSelection(useTween: false);
    }

    protected virtual void OnColorsChanged(IContentWithColors payload) => ContentSnapshot.UpdateMaterial(payload.Colors, useMask: false);

    protected virtual void OnIsUsedChanged(IUsableItem item) => UpdateSelection(useTween: true);

    protected virtual void OnIsSelectedChanged(IUsableItem item) => UpdateSelection(useTween: true);

    /// <summary>
    /// Needs a model, which is there in Render and in the handlers, since these are attached only
    /// while an item is followed.
    /// </summary>
    protected void UpdateSelection(bool useTween)
    {
        var model = Model!;
        // An item that is both used and selected shows only the selection mark.
        IsInUseImage?.SetActive(model is { IsUsed: true, IsSelected: false });
        IsSelectedImage?.SetActive(model.IsSelected);
        this.Get<GenericItemRendererScaler>()?.SetIsSelected(model.IsSelected, useTween);
        RemoveButton?.SceneObject.SetActive(model is VyxAvatarItemRelation { AvatarMustWearThisType: false });
        RemoveButton?.UpdateView(model);
    }

    protected override void OnAwake()
    {
        // The handlers look up LoadableItemRenderer at the click, because it is assigned only
        // after the template has been instantiated.
        MainButton?.Clicked.Add(() => LoadableItemRenderer?.DispatchEvent(ClickEventType.MainButton));
        RemoveButton?.Clicked += () => LoadableItemRenderer?.DispatchEvent(ClickEventType.RemoveButton);
    }

    protected override void Release()
    {
        // Otherwise the item, which can outlive the cell, would go on calling it.
        Follow(null);
        base.Release();
    }

    private void Follow(IUsableItem? model)
    {
        // Detaches from the old model before Model is replaced; otherwise a reused cell would also
        // react to its former items. A null on either side is skipped.
        Model?.IsUsedChanged -= OnIsUsedChanged;
        Model?.SelectedChanged -= OnIsSelectedChanged;
        (Model as IContentWithColors)?.ColorsChanged -= OnColorsChanged;
        Model = model;
        Model?.IsUsedChanged += OnIsUsedChanged;
        Model?.SelectedChanged += OnIsSelectedChanged;
        (Model as IContentWithColors)?.ColorsChanged += OnColorsChanged;
    }

    private void RenderItem(VYXItemRelation item)
    {
        // Needed after a Reset, which switches the picture off.
        ContentSnapshot.SceneObject.SetActive(true);
        ContentSnapshot.Generate();
        ContentSnapshot.Show(item);

        // Null if the item cannot be bought, which hides the price, both currency icons and the
        // VIP mark together. Listing is read only after IsPurchasable has agreed.
        var price = item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: ShowsPriceOfFreeItems) ? item.Listing!.Price : null;
        PriceContainer?.SetActive(price is not null);
        PriceTextfield?.Text = price?.Text() ?? "";
        GlintcoinIcon?.SetActive(price?.Currency == Currencies.Soft);
        DiamondIcon?.SetActive(price?.Currency == Currencies.Hard);

        NameTextfield?.Text = item.DisplayName();
        VipImage?.SetActive(price is not null && item.IsVIP());
        Counter?.SetAmountFromItemRelation(item);
        RendererTag?.SetTagFor(item);
    }
}
