/*
 * Shows an item on sale in the tall layout and lets the player buy it from the cell. Each render
 * first picks the large or small picture, then lets the base class draw, then decides whether the
 * buying controls appear. The buy button and its enabler replace each other: either a timer swaps
 * them back, or, after SellWhileSelected, the button stays and its container follows the
 * selection. The timer, a new render, a purchase and disposal all meet in the cancellation source,
 * which belongs to the latest timer.
 */
using System.Numerics;
using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>
/// The tall cell of an item for sale. Its buy button, if there is one, stays while the item is selected if the cell sells only then.
/// Otherwise it disappears after a few seconds and returns at a click.
/// </summary>
public class VerticalShopUnownedItemRenderer : InWorldShopUnownedItemRenderer
{
    private const double BuyButtonDisplayTime = 4;

    private const string LockedButton = "4ecb8a4d-6b85-49ba-a4ad-f3e7077b1b62";
    private const string Level = "2871f54f-6152-4050-bfe5-5c3b2e0c1dd7";
    private const string LockImage = "34631c5a-bd0a-48ac-91c0-cb315f5670e2";
    private const string Buying = "22e7b152-9f65-4a63-975d-46333817da0d";
    private const string BuyButton = "99a101b9-f59d-4615-bb9f-7748b146908e";
    private const string OfferButton = "6cd56892-0058-40f1-9895-7c13689adfba";

    private float aspectRatio = 1f;
    private VYX2GameContentSnapshotUI? bigSnapshot;
    private VYX2GameContentSnapshotUI? smallSnapshot;
    private ContainerUI? buyButtonContainer;
    private ButtonUI? buyButton;
    private ButtonUI? buyButtonEnabler;
    /// <summary>
    /// Belongs to the latest timer. It is cancelled before a new timer starts, at each buy button
    /// update and on disposal.
    /// </summary>
    private CancellationTokenSource? hiding;
    /// <summary>
    /// True if the layout has the buying container switched on at setup, or once SellWhileSelected
    /// has found a container.
    /// </summary>
    private bool sells;
    private bool sellsOnlyWhileSelected;

    /// <summary>The width of the layout divided by its height.</summary>
    public override float AspectRatio => aspectRatio;

    protected ButtonUI? LevelGatingButton => TryGetComponentById<ButtonUI>(LockedButton);

    protected TextUI? LevelGatingText => TryGetComponentById<TextUI>(Level);

    protected UIBase? LevelGatingGraphicsContainer => GetComponentById(LockImage);

    protected override PartIds Parts { get; } = new(
        VerticalCell.ButtonId,
        VerticalCell.SmallSnapshotId,
        PriceText: "1bbe79fb-3a74-4fb9-aba0-9c9f90086f0a",
        CurrencyIcon: "782c82fe-5781-4a31-a143-a1499af2d845",
        VerticalCell.CurrencyContainerId);

    protected override InWorldCell.Ids CellIds => VerticalCell.Ids;

    protected override string TagTemplateKey => ShopItemRendererTag.TemplateAddressTopTag;

    public override string GetResourceId() => VerticalCell.ResourceId;

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => base.CalculateSpace(isVertical, panel) / new Vector2(1f, AspectRatio);

    public override void RenderModel()
    {
        // Comes before the base call, so that ContentSnapshot already refers to the right picture
        // when the base renders.
        UpdateCurrentSnapshotUI();
        base.RenderModel();
        UpdateBuyButton();
    }

    /// <summary>Whether to show the large picture. Free items use it, because they need no room for a price.</summary>
    protected virtual bool UseBigSnapshot() => GetItemRelation()?.Listing?.Price is not { SalesPrice: > 0m };

    /// <summary>
    /// Exactly one of the two pictures is made visible, if the layout has both. A price of 5 gives
    /// the small one; a price of 0, or no listing at all, gives the big one.
    /// </summary>
    protected virtual void UpdateCurrentSnapshotUI()
    {
        var isBig = UseBigSnapshot();
        ContentSnapshot = isBig ? bigSnapshot : smallSnapshot;
        bigSnapshot?.Visible = isBig;
        smallSnapshot?.Visible = !isBig;
    }

    protected virtual void OnClickedLevelGatingButton()
    {
    }

    protected virtual void UpdateBuyButton()
    {
        // Comparing with false makes a missing item count as not for sale, since null is not equal
        // to false. With sellsOnlyWhileSelected, an item without the free tag still keeps its
        // container hidden until it is selected.
        var isForSale = sells && GetItemRelation()?.HasTagId(ItemTags.Free) == false && (!sellsOnlyWhileSelected || IsSelected());
        buyButtonContainer?.Visible = isForSale;
        // A timer started for the previous item must not switch the buttons of this one.
        hiding?.Cancel();
        // In this mode the button itself stays on and the visibility of its container decides
        // whether the player sees it.
        if (sellsOnlyWhileSelected)
            ShowBuyButton(true);
        else if (isForSale)
            ShowBuyButtonForAWhile();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        aspectRatio = RectTransform.Width / RectTransform.Height;
        (smallSnapshot, bigSnapshot) = (VYXGameContentSnapshot, TryGetComponentById<VYX2GameContentSnapshotUI>(VerticalCell.BigSnapshotId));
        LevelGatingButton?.Clicked += OnClickedLevelGatingButton;
        buyButtonContainer = TryGetComponentById<ContainerUI>(Buying);
        buyButton = TryGetComponentById<ButtonUI>(BuyButton);
        buyButton?.Clicked += () => Buy().Detach("VerticalShopUnownedItemRenderer: Failed to buy item");
        buyButtonEnabler = TryGetComponentById<ButtonUI>(OfferButton);
        buyButtonEnabler?.Clicked += OnClickedEnabler;
        // Has to be read at setup, because UpdateBuyButton later changes the container's
        // visibility, which would then no longer tell what the layout intended.
        sells = buyButtonContainer is { SceneObject.ActiveSelf: true };
    }

    /// <summary>Shows the buy button only while the cell is selected. For cells whose layout hides the button at first.</summary>
    protected void SellWhileSelected()
    {
        // Call this after SetupComponents of this class: it needs the container and the state
        // controller, and that setup would overwrite sells. A layout without a container keeps its
        // previous mode.
        if (buyButtonContainer is null)
            return;

        sells = sellsOnlyWhileSelected = true;
        // Lets the container follow later selection changes without another render.
        StateController!.EnableSceneObjectWhenSelected(buyButtonContainer.SceneObject);
    }

    protected override void OnDisposed()
    {
        // Keeps a pending timer from touching the buttons of a disposed cell.
        hiding?.Cancel();
        base.OnDisposed();
    }

    private void OnClickedEnabler()
    {
        // Runs before Click, which returns early for a selected item, so the buy button comes back
        // in that case too.
        ShowBuyButtonForAWhile();
        Click();
    }

    private void ShowBuyButton(bool isShown)
    {
        // The two buttons are opposites: one call shows one and hides the other. OrNull matters
        // because calls can come after a wait, when the buttons may be gone.
        buyButton.OrNull()?.Visible = isShown;
        buyButtonEnabler.OrNull()?.Visible = !isShown;
    }

    private void ShowBuyButtonForAWhile()
    {
        // Restarts the countdown instead of adding a second one: a click 3 seconds after the first
        // keeps the button until second 7, not 4.
        hiding?.Cancel();
        hiding = new CancellationTokenSource();
        ShowBuyButton(true);
        HideLater(hiding.Token).Detach("A buy button stayed");

        async Task HideLater(CancellationToken token)
        {
            await App.Loop.Seconds(BuyButtonDisplayTime, token);
            ShowBuyButton(false);
        }
    }

    /// <summary>
    /// Remembers the item before waiting, because the cell may be given another one meanwhile. If
    /// BuyItem returns null or throws, isBought stays false. The buy button then remains only in
    /// the mode that sells while selected; after a purchase, or in the timed mode, the enabler
    /// takes its place.
    /// </summary>
    private async Task Buy()
    {
        AudioMappingController.Instance.PlaySound("btn_buy_looks");
        // Blocks a second purchase while the first is running; the finally block lifts this even
        // after a failure.
        buyButton!.IsInteractable = false;
        var (item, isBought) = (GetItemRelation()!, false);
        try
        {
            isBought = await ShopUtility.BuyItem(item) is not null;
        }
        finally
        {
            buyButton.OrNull()?.IsInteractable = true;

            // After a purchase, the cell may already show another item.
            if (GetItemRelation() == item)
                ShowBuyButton(sellsOnlyWhileSelected && !isBought);
        }
    }
}
