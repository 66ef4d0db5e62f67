/*
 * Fills one list row from its ItemSelectorModel and passes the row's clicks up to the selector
 * around it. SetupComponents must run first, because it finds the snapshot and the buttons that
 * Render uses. Render then draws the entry and lets Follow move the event subscriptions to its
 * item, so later colour and selection changes reach the row without a full redraw. Reset drops
 * those subscriptions again.
 */
using System.Numerics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A row of the <see cref="UnownedItemsSelector"/>, to which it reports its clicks.</summary>
public sealed class UnownedItemsSelectorRenderer : ItemListRendererBase
{
    private const string NameText = "85e57c9b-d04d-4f28-9dc0-0f1480b48144";
    private const string Owned = "1295b89f-4e45-4684-a71c-fe15543a0499";
    private const string Removed = "8d19915a-f276-4604-927f-237b5af12739";
    private const string Picture = "5b131e28-6f5d-42f3-9f26-e9a67601c43a";
    private const string BuyButton = "f8da310a-4948-42e9-9b6a-e6c877445b91";
    private const string RemoveButton = "acdabd20-0cfd-4bcb-852d-556892b168bd";
    private const string PutBackButton = "6c967841-379d-454c-a92a-c6f90aa0ba16";

    private VYX2GameContentSnapshotUI? gameContentSnapshot;
    private ButtonUI buyButtonUI = null!;
    private ButtonUI removeButton = null!;
    private VYXItemRelation? currentModel;

    public override string GetResourceId() => "vyx2_generic_basket_item_renderer";

    public override void RenderModel() => Render();

    public void Render()
    {
        var entry = (ItemSelectorModel)Model!;
        var item = entry.ItemRelation;
        Part<TextUI>(NameText).SetLocalizeKey(item.Name);
        gameContentSnapshot!.Show(item);
        GetComponentByName<UIBase>("VipBadge")?.Visible = item.IsVIP();
        var isAdjustable = entry.LeadsToAdjusting && item.CanBeAdjustedByUser();
        ShowPart(VYX2ItemBasketRenderer.AdjustButton, isAdjustable);
        ShowPart(VYX2ItemBasketRenderer.OutlineDeselected, isAdjustable);
        ShowPart(VYX2ItemBasketRenderer.ColorButton, isAdjustable && item.IsColorable());

        // An unowned item without a listing cannot be bought, so the label takes the button's
        // place and says "VYX2_SHOP_NOT_SOLD".
        buyButtonUI.Visible = !entry.IsOwned && item.Listing is not null;
        Part<TextUI>(Owned).SetLocalizeKey(entry.IsOwned ? "VYX2_SHOP_ITS_YOURS" : "VYX2_SHOP_NOT_SOLD");
        ShowPart(Owned, !buyButtonUI.Visible);
        buyButtonUI.ShowPrice(item.Listing?.Price?.Currency, item.Listing?.Price?.Text());
        // A removed entry may still show its price, but it must be put back before it can be
        // bought.
        buyButtonUI.IsInteractable = !entry.IsRemoved;

        // Unowned items can be removed whatever CanBeRemoved says; the flag matters only for owned
        // ones.
        removeButton.Visible = !entry.IsRemoved && (entry.CanBeRemoved || !entry.IsOwned);
        ShowPart(Removed, entry.IsRemoved);
        // Subscribing reports only future changes, so the current selection is drawn separately
        // afterwards.
        Follow(item);
        UpdateSelection(item);
    }

    public override void Reset()
    {
        Follow(null);
        gameContentSnapshot.OrNull()?.Clean();
        base.Reset();
    }

    /// <summary>
    /// RowHeight is a fraction of the width: a width of 400 and a RowHeight of 0.25 would give 400
    /// by 100.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) =>
        base.CalculateSpace(isVertical, panel).X * new Vector2(1f, BasketLayout.RowHeight);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        gameContentSnapshot = GetComponentById<VYX2GameContentSnapshotUI>(Picture);
        buyButtonUI = Wire(BuyButton, (selector, entry) => selector.OnBuyClick(entry));
        removeButton = Wire(RemoveButton, (selector, entry) => selector.OnRemoveClick(entry));
        Wire(PutBackButton, (selector, entry) => selector.OnRemovedOverlayClick(entry));

        // The icons for colours and sizes lie on the picture. A click on them counts as a click on the picture.
        foreach (var id in (string[])[VYX2ItemBasketRenderer.ChooseButton, VYX2ItemBasketRenderer.AdjustButton, VYX2ItemBasketRenderer.ColorButton])
            Wire(id, (selector, entry) => selector.OnSnapshotClick(entry));
    }

    private ButtonUI Wire(string id, Action<UnownedItemsSelector, ItemSelectorModel> report)
    {
        var button = Part<ButtonUI>(id);
        // Selector and model are looked up at the click, not when wiring, so a row that has
        // received another model reports that one. Without a selector or a model the click is
        // ignored.
        button.Clicked += () =>
        {
            if (this.GetInParents<UnownedItemsSelector>() is { } selector && Model is ItemSelectorModel entry)
                report(selector, entry);
        };
        return button;
    }

    private void ShowPart(string id, bool isShown) => Part(id).Visible = isShown;

    /// <summary>
    /// Unsubscribes from the old item before taking the new one, so rendering the same item twice
    /// does not leave two subscriptions. Null only unsubscribes.
    /// </summary>
    private void Follow(VYXItemRelation? item)
    {
        currentModel?.ColorsChanged -= OnColorsChanged;
        currentModel?.SelectedChanged -= UpdateSelection;
        currentModel = item;
        currentModel?.ColorsChanged += OnColorsChanged;
        currentModel?.SelectedChanged += UpdateSelection;
    }

    private void OnColorsChanged(IContentWithColors item) => gameContentSnapshot!.UpdateMaterial(item.Colors);

    private void UpdateSelection(IUsableItem item) => ShowPart(VYX2ItemBasketRenderer.OutlineSelected, item.IsSelected);
}
