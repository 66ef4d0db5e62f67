/*
 * Keeps the selected element in TargetItem and sets the picture, buttons and price from it. Show
 * stores the element and calls SetupButtons; while the layout is loading it only stores it, and
 * OnLoaded catches up. Each late update moves the panel to the element and refreshes it when the
 * price question is over. Clicks go to handlers of the subclass, but a click on the price must
 * first be accepted by the question. Wire connects the buttons and records the handlers, so that
 * OnDisposed can remove them.
 */
using Vyx2.Assets;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The buttons for the selected element of an editor. They always stand in the same order; those that do not apply are pale.</summary>
public abstract class EditorJokerPanel : InWorldJokerPanel
{
    internal const string BuyContainer = "1b7741db-eaf8-44cd-bddd-9501292860f4";
    private const string FullPreview = "64cac42a-ecbd-4375-a034-6a3abfd70028";
    private const string PaddedPreview = "06dbb11c-1294-402d-aa34-1174bd3ef08a";
    private const string FlipButton = "af1d91f9-47e2-47ce-8794-2766ac25f7e7";
    private const string Recolour = "6d0514f0-ee0a-467f-90d0-ff5e407cb6f6";
    private const string ForwardsButton = "7c71bc54-8a4d-4ffa-a990-54022af6f278";
    private const string BackwardsButton = "df588382-a5ef-431c-828e-ef10e66a16fb";
    private const string Clone = "ff484013-5e02-4f3f-bcc9-bc0821574416";
    private const string RemoveButton = "2871bb34-9abb-4611-8073-86dbc944781a";
    private const string BuyButton = "b460a533-a476-488d-bf42-7c8be04fe065";

    /// <summary>
    /// Holds each handler exactly as it was subscribed, for removal in OnDisposed.
    /// </summary>
    private readonly List<(ButtonUI Button, Action Handler)> wiredButtons = [];
    private readonly PriceQuestion question = new();
    private ItemPanelPlace place = null!;
    private VYX2GameContentSnapshotUI fullPreviewSnapshot = null!;
    private VYX2GameContentSnapshotUI paddedPreviewSnapshot = null!;
    /// <summary>
    /// Whichever of the two snapshots was used last; null until a picture has been shown.
    /// </summary>
    private VYX2GameContentSnapshotUI? currentPreviewSnapshot;
    private ButtonUI? flipButton;
    private ButtonUI? layerUpButton;
    private ButtonUI? layerDownButton;
    private ButtonUI? removeButton;
    private ButtonUI? buyButton;

    [NotAuthored]
    public UGCElementType TargetUgcType { get; set; }

    /// <summary>
    /// Read in OnAwake, so an override must not depend on anything that is set up later.
    /// </summary>
    protected virtual string JokerPanelResourceId => "artbook_joker_panel";

    /// <summary>
    /// Null while nothing is selected. It can be set before the layout is loaded.
    /// </summary>
    protected EditorJokerPanelItem? TargetItem { get; private set; }

    protected VYXItemRelation? ItemRelation => TargetItem?.ItemRelation;

    protected ButtonUI? RecolourButton { get; private set; }

    protected ButtonUI? CloneButton { get; private set; }

    protected ContainerUI? BuyButtonContainer { get; private set; }

    protected ColorPickerController ColorPickerController { get; } = new();

    /// <summary>Whether a purchase is running; set by subclasses.</summary>
    protected bool ItemIsBeingBought { get; set; }

    /// <summary>Shows the buttons for an element; null hides the panel. If the element is already shown, its buttons are updated.</summary>
    public virtual void Show(UGCElement? element)
    {
        if (element is null)
        {
            Hide();
            return;
        }

        // Compared before the next line replaces TargetItem, or it would always be true.
        var isSameAgain = TargetItem?.UgcElement == element;
        (TargetItem, TargetUgcType) = (new EditorJokerPanelItem(element), element.GetModel()?.Type ?? UGCElementType.Undefined);
        // OnLoaded calls Refresh later. The element then counts as already shown, so it appears
        // without the bump.
        if (!IsLoaded())
            return;

        SetupButtons();
        // A mere update leaves an open colour picker alone and plays no animation.
        if (isSameAgain)
            return;

        CloseColorPicker();
        // Lets the bump start from normal size.
        Transform.LocalScale = new(1f);
        DoBumpAnimation();
    }

    public virtual void Hide()
    {
        TargetItem = null;
        CloseColorPicker();
        // The place is created in SetupComponents, so it cannot be used earlier.
        if (IsLoaded())
            place.Hide();
    }

    /// <summary>
    /// Without a target this hides the panel, because Show receives null.
    /// </summary>
    public void Refresh() => Show(TargetItem?.UgcElement);

    public void CloseColorPicker()
    {
        ColorPickerController.Forget();
        ColorPickerController.Close();
    }

    /// <summary>
    /// The item passed in is not shown; the panel keeps the element that Show was given.
    /// </summary>
    public override void ShowUnownedItem(VYXItemRelation shopItem, bool doBumpAnimation)
    {
        if (doBumpAnimation)
            DoBumpAnimation();
    }

    protected abstract void OnClickedFlipButton();

    protected abstract void OnClickedRecolourButton();

    protected abstract void OnClickedLayerUpButton();

    protected abstract void OnClickedLayerDownButton();

    protected abstract void OnClickedCloneButton();

    protected abstract void OnClickedRemoveButton();

    /// <summary>Prepares a purchase, which subclasses carry out.</summary>
    protected virtual void OnClickedBuyButton()
    {
        // An item relation also proves that there is a target, which the next step relies on.
        if (ItemIsBeingBought || ItemRelation is not { } item)
            return;

        // Puts the colours chosen on the element onto the item before a subclass buys it, along
        // with the element's default colours.
        if (TargetItem!.UgcElement is ColorableUGCElement element && element.HasColors())
            (item.Colors, item.OwnColors) = (element.GetColors()!, element.DefaultColors);
        // Stays hidden until SetupButtons runs again.
        BuyButtonContainer!.Visible = false;
        AudioMappingController.Instance.PlaySound("btn_buy_joker_panel");
    }

    /// <summary>
    /// Needs a target. Most parts are reached with null checks, because a layout may lack them; an
    /// override that adds buttons should call this first.
    /// </summary>
    protected virtual void SetupButtons()
    {
        var (element, model) = (TargetItem!.UgcElement, TargetItem.UgcElement.GetModel());
        ShowPicture(element);
        flipButton?.SetEnabled(CanBeFlipped(element));
        RecolourButton?.SetEnabled(CanBeRecoloured(element));
        // Static elements and music cannot change their layer.
        var isLayered = !element.Static && element is not MusicElement;
        layerUpButton?.SetEnabled(isLayered);
        layerDownButton?.SetEnabled(isLayered);
        SetupCloneButton();
        // If no editor is open, the pattern still holds and only Static decides.
        removeButton?.SetEnabled(!element.Static && UGCElementsEditor.EditorInstance is not { KeepsElements: true });

        // The comparisons with true settle the null cases: a missing model does not count as a
        // starter item, but a missing item relation means not for sale.
        var isForSale = TargetUgcType != UGCElementType.Avatar && model?.IsStarterItem != true && ItemRelation?.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false) == true;
        BuyButtonContainer?.Visible = isForSale;
        // Ends a question asked before this update, so that it does not carry over to the price
        // shown now.
        question.Forget();
        if (isForSale && ItemRelation!.Listing!.Price is { } price)
            buyButton?.ShowPrice(price.Currency, price.Text());
    }

    /// <summary>
    /// Separate from SetupButtons, so that a subclass can change the rule for cloning alone.
    /// </summary>
    protected virtual void SetupCloneButton() => CloneButton?.SetEnabled((TargetItem!.UgcElement.GetModel()?.Model as IUsableItem).CanBeAddedMultipleTimes());

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = JokerPanelResourceId;
        // Removed again in OnDisposed.
        ColorPickerController.OnColorsChanged += UpdateSnapshotColors;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        place = new ItemPanelPlace(this);
        fullPreviewSnapshot = Part<VYX2GameContentSnapshotUI>(FullPreview);
        paddedPreviewSnapshot = Part<VYX2GameContentSnapshotUI>(PaddedPreview);
        // The abstract handlers resolve to the subclass's overrides. Each field stays null if the
        // layout lacks its button.
        flipButton = Wire(FlipButton, OnClickedFlipButton);
        RecolourButton = Wire(Recolour, OnClickedRecolourButton);
        layerUpButton = Wire(ForwardsButton, OnClickedLayerUpButton);
        layerDownButton = Wire(BackwardsButton, OnClickedLayerDownButton);
        CloneButton = Wire(Clone, OnClickedCloneButton);
        removeButton = Wire(RemoveButton, OnClickedRemoveButton);
        // Goes to OnClickedPrice rather than straight to OnClickedBuyButton, so that the question
        // comes first.
        buyButton = Wire(BuyButton, OnClickedPrice);
        BuyButtonContainer = TryGetComponentById<ContainerUI>(BuyContainer);
    }

    /// <summary>Shows the element that may have been selected while the panel was loading.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (TargetItem is null)
            place.Hide();
        else
            Refresh();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        // The element can be destroyed while it is still the target; the panel then stops
        // following it.
        if (IsLoaded() && TargetItem?.UgcElement.IsAlive() == true)
            place.Follow(TargetItem.UgcElement);
        // With a target, the refresh reaches SetupButtons, which forgets the question and writes
        // the price again.
        if (question.IsOver)
            Refresh();
    }

    protected override void OnDisposed()
    {
        // Buttons may be gone before the panel is, so each is checked first.
        foreach (var (button, handler) in wiredButtons)
            button.OrNull()?.Clicked -= handler;
        ColorPickerController.OnColorsChanged -= UpdateSnapshotColors;
        base.OnDisposed();
    }

    /// <summary>Connects a button with its action; returns null if the layout has no such button.</summary>
    /// <param name="feature">What only VIPs can do with the button, if anything.</param>
    protected ButtonUI? Wire(string id, Action handler, VIPGatingEventType? feature = null)
    {
        if (TryGetComponentById<ButtonUI>(id) is not { } button)
            return null;

        if (feature is { } gated)
            handler = ServiceLocator.GetInstance<IVIPGatingController>().Guard(button.Transform, gated, handler);
        button.Visible = true;
        button.Clicked += handler;
        // Must come after the guard has wrapped the handler. Removing the unwrapped one would
        // leave the subscription in place.
        wiredButtons.Add((button, handler));
        return button;
    }

    private void OnClickedPrice()
    {
        // A click that the question does not accept buys nothing.
        if (question.TakeClick(buyButton!))
            OnClickedBuyButton();
    }

    /// <summary>
    /// A static quad is refused while a movable one can be flipped, and among static gradients only
    /// the horizontal type is refused. An element without a model reaches the last case and can be
    /// flipped.
    /// </summary>
    private static bool CanBeFlipped(UGCElement element) => element.GetModel() switch
    {
        { Static: true, Type: UGCElementType.Quad } or GradientQuadElementModel { Static: true, GradientType: GradientType.Horizontal } => false,
        { Type: UGCElementType.Text or UGCElementType.Music or UGCElementType.Effect } => false,
        _ => true,
    };

    /// <summary>Whether colours can be changed. Before an item is bought they always can; afterwards only if the element allows it.</summary>
    private static bool CanBeRecoloured(UGCElement element) =>
        element is ColorableUGCElement colorable && colorable.HasColors()
        && element.GetModel()?.ItemRelation is { } item && (!item.IsOwnedOrFree() || colorable.OwnedItemsAreRecolorable);

    /// <summary>Shows a picture of a link's target, or of an element without a selection frame, to make clear what the buttons affect.</summary>
    private void ShowPicture(UGCElement element)
    {
        // No link and a link without a snapshot both become an empty text, so one comparison
        // covers them.
        var linked = (element.GetModel() as WidgetElementModel)?.LinkedSnapshot ?? "";
        // A link's picture is shown even if the element has a frame. Otherwise the element must
        // have no frame, and its item must have a snapshot.
        var hasPicture = linked != "" || (!element.HasFrame && ItemRelation is { Snapshot.Length: > 0 });
        GetComponentByName<ContainerUI>("Picture")!.Visible = hasPicture;
        if (!hasPicture)
            return;

        // Static elements use the full preview and others the padded one; the next line leaves
        // only that one visible.
        currentPreviewSnapshot = element.Static ? fullPreviewSnapshot : paddedPreviewSnapshot;
        (fullPreviewSnapshot.Visible, paddedPreviewSnapshot.Visible) = (element.Static, !element.Static);
        // The branches below can rely on ItemRelation: without a link, hasPicture is true only if
        // the item exists.
        if (linked != "")
            currentPreviewSnapshot.ShowCreation(linked);
        else if (TargetItem!.GetColors() is { Count: > 0 } colors)
            currentPreviewSnapshot.ShowColourableTexture(ItemRelation!.SnapshotKey(), colors, forceReload: true);
        else
            currentPreviewSnapshot.ShowMainTexture(ItemRelation!.SnapshotKey());
    }

    /// <summary>
    /// Recolours the current picture while colours are being picked, without loading it again.
    /// Before the first picture it does nothing.
    /// </summary>
    private void UpdateSnapshotColors(IReadOnlyList<Color> colors) => currentPreviewSnapshot?.UpdateMaterial(colors, useMask: false);
}
