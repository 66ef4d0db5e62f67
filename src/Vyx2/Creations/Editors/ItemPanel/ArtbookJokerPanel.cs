/*
 * Connects the panel's buttons with the page editor and the shop. SetupButtons runs each time the
 * base class shows or refreshes the selection, and decides which of the edit, link, strength and
 * recolour buttons is visible. Flip, layer, clone and remove clicks go to Editor or Shop, and do
 * nothing while that instance is null. A purchase runs asynchronously under ItemIsBeingBought and
 * ends with a refresh of the panel.
 */
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The panel with the buttons for the selected element of a page. Its first button depends on the kind of element.</summary>
public class ArtbookJokerPanel : EditorJokerPanel, IArtbookItemPanel
{
    private const string VipBadge = "85192684-fc42-4dcf-befd-c5b0bdc6a84a";
    private const string ClothesButton = "3c0d2e21-093f-48cd-9f3f-69bad0b21990";
    private const string LinkButton = "e95bbfe9-d413-4c91-b3d3-cabdac223b8a";
    private const string StrengthButton = "086d3232-eeac-4031-9c7e-347c07ca4ec9";

    /// <summary>
    /// The order matters: the position of an id is the strength at which its picture is shown.
    /// </summary>
    private static readonly string[] StrengthIds = ["f1fbbaca-d9ad-448a-8fcb-1c6330287f5b", "5230f360-dd9f-4b54-912a-ef2651a7a25c", "37dd318e-e94e-4c1f-b638-98f8ba273b02"];

    private UIBase[] effectIntensitySelectedImages = [];
    private ArtbookJokerPanelTextEditing textEditing = null!;
    private ButtonUI editButton = null!;
    private ButtonUI linkButton = null!;
    private ButtonUI effectIntensityButton = null!;
    private UIBase vipBadge = null!;

    private static ArtBookEditor? Editor => ArtBookEditor.Instance;

    private static ArtbookShopController? Shop => ArtbookShopController.Instance;

    protected override void OnAwake()
    {
        base.OnAwake();
        // SetupComponents and SetupButtons use this helper without a null check, so it is created
        // as soon as the panel wakes.
        textEditing = SceneObject.AddComponent<ArtbookJokerPanelTextEditing>();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        vipBadge = Part(VipBadge);
        // Wire returns null for a button that the layout lacks. SetupButtons uses these three
        // unchecked, so this panel's layout must contain them.
        editButton = Wire(ClothesButton, OnClickedEditButton)!;
        linkButton = Wire(LinkButton, OnClickedLinkButton, VIPGatingEventType.ARTBOOK_LINKS)!;
        effectIntensityButton = Wire(StrengthButton, OnClickedEffectIntensityButton, VIPGatingEventType.ARTBOOK_EFFECT_INTENSITY)!;
        effectIntensitySelectedImages = [.. StrengthIds.Select(id => Part(id))];
        textEditing.SetupComponents(this);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        Shop?.OnJokerPanelCreated(this);
    }

    protected override void SetupButtons()
    {
        base.SetupButtons();
        editButton.Visible = TargetUgcType == UGCElementType.Avatar;
        linkButton.Visible = TargetItem!.UgcElement is WidgetElement;
        effectIntensityButton.Visible = TargetItem.UgcElement is EffectElement;
        if (TargetItem.UgcElement is EffectElement effect)
            UpdateSelectedEffectIntensity(effect.GetEffectElementModel().EffectIntensity);
        // Must follow the three assignments above, because recolouring takes the place only if
        // none of the others does.
        RecolourButton!.Visible = !editButton.Visible && !linkButton.Visible && !effectIntensityButton.Visible;
        textEditing.SetupTextEditing();
        vipBadge.Visible = ItemRelation?.IsVIP() == true;
    }

    protected override void OnClickedFlipButton()
    {
        // The background has a flip method of its own; any other element is flipped as the
        // editor's selection.
        if (TargetItem!.UgcElement == Editor?.BackgroundElement)
            Editor!.FlipBackground();
        else
            Editor?.FlipSelected();
    }

    protected override void OnClickedRecolourButton()
    {
        // Without a linked item or an open shop there are no palettes to offer, and the click does
        // nothing.
        if (TargetItem is { } target && ItemRelation is { } item && Shop?.ShopController is { } shop)
            ColorPickerController.Show(target.UgcElement, item, shop.CurrentColorPalettes, ArtBookEditorUI.Instance!.Ui.ColorPickerContainer.Transform, hideCloseButton: false, allowCustomColor: true);
    }

    protected override void OnClickedLayerUpButton() => Editor?.MoveSelectedForward();

    protected override void OnClickedLayerDownButton() => Editor?.MoveSelectedBack();

    protected override void OnClickedCloneButton() => Shop?.AddClone(TargetItem!.UgcElement);

    protected override void OnClickedRemoveButton() => Editor?.DeleteElement(TargetItem!.UgcElement);

    protected override void OnClickedBuyButton()
    {
        // Read before the base call. It is null while a purchase runs, so a second click cannot
        // start another. The base method must run before BuyItem, since it puts the chosen colours
        // on the item and hides the price.
        var item = ItemIsBeingBought ? null : ItemRelation;
        base.OnClickedBuyButton();
        if (item is not null)
            BuyItem(item).Detach("A thing on the page was not bought");
    }

    /// <summary>
    /// Passes null if the editor's selection is not an avatar.
    /// </summary>
    private void OnClickedEditButton() => Shop?.ShopSwitcher?.SwitchToEditAvatarShop(Editor?.TargetUGCElement as AvatarElement);

    private void OnClickedLinkButton() => UGCBrowserManager.Instance.OpenWidgetLinkUGCBrowser(UGCTypeStrings.Movies, "BrowserDataProviderTopUgcWeekly");

    private void OnClickedEffectIntensityButton()
    {
        if (Editor?.TargetUGCElement is not EffectElement effect)
            return;

        Editor.CycleSelectedEffectIntensity();
        // The strength is read again here, after the editor has changed it.
        UpdateSelectedEffectIntensity(effect.GetEffectElementModel().EffectIntensity);
    }

    /// <summary>Shows the effect's strength. There are fewer pictures than strengths, so the strongest effects share the last picture.</summary>
    private void UpdateSelectedEffectIntensity(int intensity)
    {
        // With three pictures, strength 1 shows the second, and strength 5 is capped at index 2,
        // the last.
        foreach (var (index, image) in effectIntensitySelectedImages.Index())
            image.Visible = index == Math.Min(intensity, effectIntensitySelectedImages.Length - 1);
    }

    /// <summary>Buys the item. If the purchase fails, the price is shown again.</summary>
    private async Task BuyItem(VYXItemRelation itemToBuy)
    {
        // Set before the first await, so the next click already sees it.
        ItemIsBeingBought = true;
        try
        {
            // Shop is read first: if it is null, the arguments are not evaluated and no purchase
            // starts. The purchase gets no cancellation, so closing the panel does not stop it.
            Shop?.OnPropBought(itemToBuy, await PurchaseSingleItem.Execute(itemToBuy, CancellationToken.None));
        }
        finally
        {
            ItemIsBeingBought = false;
            // The panel may have been destroyed during the purchase. Otherwise the refresh decides
            // anew whether the price, hidden by the click, is shown.
            if (this.IsAlive())
                Refresh();
        }
    }
}
