/*
 * Runs the avatar shop from opening to closing and routes the player's clicks to the avatar. Open
 * stores the avatar with its models, loads the shop and adds the tabs and the tweener; Close may
 * run while Open still waits, so Open looks at IsOpen after each wait. Clicks arrive as
 * ArtbookUIEvent in HandleUIEvent, which passes them on to the item and category handlers or takes
 * a garment off the current avatar model. The category handler depends on what the click before it
 * left in selectedCategory and selectedCategoryRenderer.
 */
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The shop that replaces the page's shop while the player dresses or animates an avatar on the page.</summary>
public sealed partial class ArtbookEditAvatarShopController : ZephraBehaviour
{
    private const string TabsContainer = "4efeab1d-09d0-463b-a4b0-290c6f0a114f";

    private static readonly StaticState<ArtbookEditAvatarShopController?> Live = new(() => null);

    private VyxAvatarModel? currentAvatarModel;
    private AvatarElementModel? currentAvatarElementModel;
    private VYXItemRelation? selectedModel;
    private VerticalShopCategoryRenderer? selectedCategoryRenderer;
    private SubCategory? selectedCategory;
    private ShopTopButtonContainerBehaviour? tabs;
    /// <summary>
    /// Kept from Open, because the tabs are hidden when the shop slides shut and need the same
    /// options when it slides open again.
    /// </summary>
    private ShopTopButtonOptions tabOptions;

    public static ArtbookEditAvatarShopController? Instance => Live.Value.OrNull();

    public ShopController? ShopController { get; private set; }

    public ArtbookShopTweener? ShopTweener { get; private set; }

    public bool IsOpen { get; private set; }

    public AvatarElement? CurrentAvatarElement { get; private set; }

    public SkeletalAvatarRenderer? CurrentAvatarRenderer => CurrentAvatarElement.OrNull()?.AvatarRenderer;

    /// <summary>Opens the shop, unless it is closed again while it loads.</summary>
    /// <param name="avatar">The avatar that will use the items.</param>
    /// <param name="profileId">The player whose items are listed.</param>
    /// <param name="shopConfigName">The configuration of the shop to open.</param>
    /// <param name="topButtonOptions">The tabs to show above the shop.</param>
    /// <param name="selectedTopButton">The highlighted tab.</param>
    /// <param name="cancellationToken">Cancels the loading of the shop.</param>
    public async Task Open(
        AvatarElement avatar,
        string? profileId,
        string shopConfigName,
        ShopTopButtonOptions topButtonOptions,
        ShopTopButtonOptions selectedTopButton,
        CancellationToken cancellationToken)
    {
        // Set before the first wait: Close returns at once while this is false, so a close during
        // loading would otherwise be lost.
        IsOpen = true;
        CurrentAvatarElement = avatar;
        currentAvatarModel = avatar.GetAvatarModel();
        currentAvatarElementModel = avatar.GetModel() as AvatarElementModel;
        if (currentAvatarModel is { InventoryCompleted: false } && avatar.GetAvatarProfileId() is { } ownerId)
            await WearOwnItems(currentAvatarModel, ownerId, cancellationToken);
        // A Close during the wait has already deactivated the models, so activating them now would
        // leave them active with the shop closed.
        if (!IsOpen)
            return;

        currentAvatarModel?.Activate();
        currentAvatarElementModel?.Activate();
        var shop = await ShopUtility.OpenShopUsingContainingLayout(
            shopConfigName, ArtbookShopController.ContainingLayoutId, ArtbookShopController.ShopContainer, isGenderSpecific: false, cancellationToken, targetProfileId: profileId);
        // Close could not reach this shop, since ShopController was not set yet, so it has to be
        // closed here.
        if (!IsOpen)
        {
            shop.Close();
            return;
        }

        ShopController = shop;
        ShowTabs(topButtonOptions, selectedTopButton);
        ShopTweener = ArtbookShopTweener.AddTo(ShopController, this.Get<UGCSelection>()!.UGCSelectionModel);
        // Counts as the open tab from the start, so a first click on it is a repeated click and
        // closes the shop. The configuration needs at least one category.
        selectedCategory = ShopController.GetShopConfig().Categories[0];
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_5_AnimationShopContainer);
    }

    /// <summary>
    /// Deactivates the models and lets go of the shop; a second call does nothing.
    /// CurrentAvatarElement stays set, since the renderer is looked up through it afterwards.
    /// </summary>
    public void Close()
    {
        if (!IsOpen)
            return;

        currentAvatarModel?.Deactivate();
        currentAvatarElementModel?.Deactivate();
        IsOpen = false;
        ShopController.OrNull()?.Close();
        (ShopController, ShopTweener) = (null, null);
        // Refreshes the skin only if the last update did not use baking. An avatar that no longer
        // exists has no renderer here and is skipped.
        if (CurrentAvatarRenderer is { UsedBakingLastTimeUpdated: false } renderer)
            renderer.RefreshSkin();
    }

    /// <summary>
    /// Runs before the item is applied to the avatar, so that OnClickedCarriable can still deselect
    /// an item that the avatar puts away.
    /// </summary>
    public void SetSelectedModel(VYXItemRelation item)
    {
        selectedModel = item;
        item.Select();
    }

    /// <summary>
    /// Call this after changing the avatar, because the event takes its mood, emote and hand-held
    /// item at the moment of publishing.
    /// </summary>
    public void OnRenderSelected()
    {
        if (CurrentAvatarElement.IsAlive())
            AvatarElementAnimationEvent.Publish(CurrentAvatarElement);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Live.Value = this;
        this.Listen<ArtbookUIEvent>(HandleUIEvent);
        // Purchases are handled even while the shop is closed, since OnItemsPurchased needs only
        // an open editor.
        this.Listen<PurchaseSuccessEvent>(OnItemsPurchased);
    }

    protected override void OnDestroyed()
    {
        // Covers destruction without a Close. After a Close this is the second deactivation of the
        // same model, so Deactivate has to tolerate that.
        currentAvatarModel?.Deactivate();
        base.OnDestroyed();
    }

    /// <summary>Replaces the copies that a stored avatar wears with the owner's items, so that the shop's cells can mark them.</summary>
    private static async Task WearOwnItems(VyxAvatarModel avatar, string ownerId, CancellationToken token)
    {
        try
        {
            await AvatarModelHelper.ReplaceItemModels(ownerId, avatar, token);
            // Reached only if the replacement succeeded. After a ServiceException the flag stays
            // false, so this opening goes on with the stored copies and the next one tries again.
            avatar.InventoryCompleted = true;
        }
        catch (ServiceException)
        {
            Log.Info("The things of a player who is no friend any more cannot be seen.");
        }
    }

    /// <summary>
    /// If the layout or its container is missing, the shop opens without tabs and the tabs field
    /// keeps its value, so later uses must allow for null.
    /// </summary>
    private void ShowTabs(ShopTopButtonOptions options, ShopTopButtonOptions selected)
    {
        if (Managers.UIManager.GetFirstInstanceOf(ArtbookShopController.ContainingLayoutId)?.GetComponentById(TabsContainer) is not { } container)
            return;

        container.Visible = true;
        (tabs, tabOptions) = (container.GetOrAdd<ShopTopButtonContainerBehaviour>(), options);
        tabs.SetSelectedTab(selected);
        tabs.SetTabsVisibility(options);
    }

    private void HandleUIEvent(ArtbookUIEvent e)
    {
        switch (e.Type)
        {
            // Both kinds of cell lead to the same handler, so an item that is not bought yet is
            // applied to the avatar too.
            case ArtbookUIEvent.EventType.EditAvatarOwnedRendererClicked or ArtbookUIEvent.EventType.EditAvatarUnownedRendererClicked:
                OnClickedItem();
                break;
            case ArtbookUIEvent.EventType.EditAvatarCategoryClicked:
                OnClickedCategory();
                break;
            case ArtbookUIEvent.EventType.EditAvatarUnequipButtonClicked:
                currentAvatarModel?.RemoveItem(e.ClickedModel as IVyxAvatarItemModel);
                break;
        }
    }

    /// <summary>Shows the items of the clicked tab. A click on the tab that is already open closes the shop.</summary>
    private void OnClickedCategory()
    {
        if (ShopTweener is null || VerticalShopCategoryRenderer.LastClickedRenderer is not { } clicked)
            return;

        var category = ShopController!.SelectedCategoryModel;
        // With tab A open, a click on B runs neither branch and only the fields below change. A
        // second click on B closes the shop, and a third opens it again, because the closed state
        // is tested before the categories are compared.
        if (!ShopTweener.IsOpen)
        {
            clicked.EnableSelectionGraphics(true);
            ShopTweener.Open();
            tabs.OrNull()?.SetTabsVisibility(tabOptions);
        }
        else if (category?.Category == selectedCategory)
        {
            ShopTweener.Close();
            tabs.OrNull()?.SetVisible(false);
            category?.Selected = false;
        }

        // The earlier tab loads its items again when next clicked, while the clicked one does not
        // reload. Both can be the same cell, so the false must be written last.
        selectedCategoryRenderer.OrNull()?.LoadItemsWhenClicked = true;
        clicked.LoadItemsWhenClicked = false;
        (selectedCategoryRenderer, selectedCategory) = (clicked, category?.Category);
    }
}
