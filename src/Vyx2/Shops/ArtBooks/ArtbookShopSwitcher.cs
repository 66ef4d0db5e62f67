/*
 * Exchanges the page's shop for an avatar's shop by sliding one out before the other slides in.
 * Show records the wanted shop in currentShopType at once, slides the present shop out and then
 * starts LoadTempShop, which compares that field with its own type after its awaits and gives up
 * if the player has gone elsewhere. SwitchToNormalArtbookShop takes the opposite path and ends in
 * BringArtbookShopBack. Clicks are blocked from the start of a switch until the new shop has slid
 * in. Dispose must be called to release the event subscriptions and end a running load.
 */
using System.Numerics;
using Engine.Tweens;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.UI;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Replaces the shop of the page with the shop for an avatar on that page, and brings it back. The shops slide in and out.</summary>
public sealed class ArtbookShopSwitcher : IDisposable
{
    private const string OwnClothes = "artbook_edit_avatar_shop_config";
    private const string TheirClothes = "artbook_edit_avatar_shop_config_theirs";
    private const string OwnClothesForOthers = "artbook_edit_avatar_shop_config_mine_for_others";
    private const string OwnAnimations = "artbook_avatar_animations_shop_config";
    private const string OwnAnimationsInMovies = "movie_avatar_animations_shop_config_hack";
    private const string AnimationsForSale = "artbook_avatar_animations_shop_config_shop";

    private readonly RectTransform normalArtbookShopTransform;
    private readonly ArtbookShopTweenConfig tweenConfig = App.Resources.Load<ArtbookShopTweenConfig>("config/ArtbookShopTweenConfig");
    private readonly CancellationTokenSource cancellationTokenSource = new();
    /// <summary>
    /// The shop that is wanted, not necessarily the one on screen: it changes before the slide and
    /// the load begin, so a load in progress can notice that it is outdated.
    /// </summary>
    private ShopType currentShopType = ShopType.ArtBookShop;
    /// <summary>
    /// Null until an avatar's shop has opened, and again once the page's shop returns or a load
    /// fails.
    /// </summary>
    private RectTransform? editAvatarShopTransform;
    private AvatarElement? avatarElement;
    private Tween? tweener;
    /// <summary>
    /// The latest load. The next one waits for it, so that two loads do not open and close the same
    /// shop controller at once.
    /// </summary>
    private Task loading = Task.CompletedTask;

    public ArtbookShopSwitcher(RectTransform normalArtbookShop)
    {
        normalArtbookShopTransform = normalArtbookShop;
        EventBus.Instance.BindToEvent<ShopTopCategorySelectedEvent>(TopCategoryClicked);
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    /// <summary>
    /// The values are compared for equality only and are not combined as flags.
    /// </summary>
    private enum ShopType
    {
        ArtBookShop = 1,
        AvatarAppearanceShop = 2,
        AvatarAnimationShop = 4,
    }

    /// <summary>Whether the shop for an avatar is shown, or will be as soon as it has loaded.</summary>
    public bool IsForAvatar => currentShopType != ShopType.ArtBookShop;

    private static ArtbookShopController? ArtbookShop => ArtbookShopController.Instance;

    private static ArtbookEditAvatarShopController? EditAvatarShop => ArtbookEditAvatarShopController.Instance;

    /// <summary>The position outside the window to which a shop slides.</summary>
    private Vector2 TweenOutDestination => new(1.4f * normalArtbookShopTransform.Width, normalArtbookShopTransform.AnchoredPosition.Y);

    private bool IsOwnAvatar => avatarElement?.GetAvatarProfileId() == Current.Profile?.Id;

    /// <summary>
    /// Ignored without an avatar, or if this shop is already wanted, even while it is still
    /// loading. Coming from the animation shop, it goes straight across without showing the page's
    /// shop in between.
    /// </summary>
    public void SwitchToEditAvatarShop(AvatarElement? element)
    {
        if (element is not null && currentShopType != ShopType.AvatarAppearanceShop)
            Show(ShopType.AvatarAppearanceShop, element, whose: null);
    }

    public void SwitchToAnimationShop(AvatarElement? element)
    {
        if (element is not null && currentShopType != ShopType.AvatarAnimationShop)
            Show(ShopType.AvatarAnimationShop, element, whose: null);
    }

    /// <summary>
    /// Setting the type first makes a load in progress stop at its next check. If no avatar shop is
    /// open yet, there is nothing to slide out and the page's shop returns immediately.
    /// </summary>
    public void SwitchToNormalArtbookShop()
    {
        EventBus.Instance.Publish(new ShopTopButtonBehaviourEvent(ShopTopButtonBehaviourEventType.Hidden));
        ClickBlocker.Show();
        currentShopType = ShopType.ArtBookShop;
        if (editAvatarShopTransform.IsAlive())
            StartTween(editAvatarShopTransform, TweenOutDestination, BringArtbookShopBack);
        else
            BringArtbookShopBack();
    }

    public void Dispose()
    {
        tweener?.Kill();
        EventBus.Instance.UnbindFromEvent<ShopTopCategorySelectedEvent>(TopCategoryClicked);
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        cancellationTokenSource.Cancel();
        // The slide or load that would have unblocked clicks no longer finishes, so it is done
        // here.
        ClickBlocker.Hide();
    }

    private static string OwnAnimationsHere() => App.Scenes.Active?.Name == "ArtBook" ? OwnAnimations : OwnAnimationsInMovies;

    /// <summary>Moves the hidden shop again, because the position outside the window depends on the window's size.</summary>
    private void OnDimensionsChanged(PixelSize size)
    {
        if (currentShopType != ShopType.ArtBookShop)
            normalArtbookShopTransform.AnchoredPosition = TweenOutDestination;
    }

    private void TopCategoryClicked(ShopTopCategorySelectedEvent e)
    {
        // Clothes have no "Shop" tab, so that event is ignored for them. While the page's shop is
        // shown, no tab event has an effect here.
        var hasTab = currentShopType == ShopType.AvatarAnimationShop || (currentShopType == ShopType.AvatarAppearanceShop && e.Type != ShopTopCategorySelectedEventType.Shop);
        if (hasTab && avatarElement.IsAlive())
            Show(currentShopType, avatarElement, e.Type);
    }

    /// <param name="type">The kind of items to offer.</param>
    /// <param name="element">The avatar that will use the items.</param>
    /// <param name="whose">The tab that the player clicked; null opens the shop with the items of the avatar's owner.</param>
    private void Show(ShopType type, AvatarElement element, ShopTopCategorySelectedEventType? whose)
    {
        ClickBlocker.Show();
        // Must be read before the next statement overwrites currentShopType. When a tab is
        // clicked, the avatar's shop itself slides out and comes back with other items.
        var leaving = currentShopType == ShopType.ArtBookShop ? normalArtbookShopTransform : editAvatarShopTransform;
        (avatarElement, currentShopType) = (element, type);
        if (leaving.IsAlive())
            StartTween(leaving, TweenOutDestination, Load);
        else
            Load();

        // The argument "loading" is evaluated before the assignment, so the new load receives the
        // one before it.
        void Load() => (loading = LoadTempShop(element, ConfigOf(type, whose), type, whose, loading)).Detach("An avatar's shop did not open");
    }

    /// <summary>
    /// Relies on avatarElement, which Show sets first. For clothes on someone else's avatar, null
    /// or Friend gives TheirClothes and Mine gives OwnClothesForOthers; on the player's own avatar
    /// the tab makes no difference. For animations, Mine and Friend share a config and differ only
    /// in the profile that LoadTempShop passes along.
    /// </summary>
    private string ConfigOf(ShopType type, ShopTopCategorySelectedEventType? whose) => (type, whose) switch
    {
        (ShopType.AvatarAnimationShop, ShopTopCategorySelectedEventType.Shop) => AnimationsForSale,
        (ShopType.AvatarAnimationShop, _) => OwnAnimationsHere(),
        _ when IsOwnAvatar => OwnClothes,
        (_, ShopTopCategorySelectedEventType.Mine) => OwnClothesForOthers,
        _ => TheirClothes,
    };

    /// <summary>
    /// The Friend tab appears only for someone else's avatar, and the Shop tab only for animations.
    /// The player's own clothes therefore need no tabs at all.
    /// </summary>
    private ShopTopButtonOptions TabsOf(ShopType type) => (type, IsOwnAvatar) switch
    {
        (ShopType.AvatarAppearanceShop, true) => ShopTopButtonOptions.None,
        (ShopType.AvatarAppearanceShop, false) => ShopTopButtonOptions.Mine | ShopTopButtonOptions.Friend,
        (_, true) => ShopTopButtonOptions.Mine | ShopTopButtonOptions.Shop,
        _ => ShopTopButtonOptions.Mine | ShopTopButtonOptions.Friend | ShopTopButtonOptions.Shop,
    };

    /// <summary>Opens the shop for an avatar. If that fails, the shop of the page returns.</summary>
    /// <param name="former">The load before, which may have to close a shop that the player has left by Escape.</param>
    private async Task LoadTempShop(AvatarElement element, string shopConfig, ShopType type, ShopTopCategorySelectedEventType? whose, Task former)
    {
        // WhenAny waits for the end of the former load without rethrowing its failure, which would
        // otherwise stop this one too.
        await Task.WhenAny(former);
        if (currentShopType != type)
            return;

        // If the player clicked a tab, it is highlighted already. "Shop" leaves the highlight unchanged.
        var selectedTab = whose is not null ? ShopTopButtonOptions.Shop : IsOwnAvatar ? ShopTopButtonOptions.Mine : ShopTopButtonOptions.Friend;
        // On opening and for the Friend tab, the items are those of the avatar's owner; for Mine
        // and Shop, those of the player.
        var profileId = whose is null or ShopTopCategorySelectedEventType.Friend ? element.GetAvatarProfileId() : Current.Profile?.Id;
        var shop = EditAvatarShop!;
        shop.Close();
        // Undone by BringArtbookShopBack, which sets it to true again.
        ArtbookShop?.SetItemRelationsIsUsed(false);
        try
        {
            // No event reports what a friend has bought, so his inventory is loaded again.
            if (profileId is not null && profileId != Current.Profile?.Id)
                await Services.Require<IManagedInventoryService>().TryReloadCachedInventory(profileId, gameId: null, cancellationTokenSource.Token);
            // The player may have left during the reload, so the shop is not opened for nothing.
            if (currentShopType == type)
                await shop.Open(element, profileId, shopConfig, TabsOf(type), selectedTab, cancellationTokenSource.Token);
        }
        catch (Exception) when (!cancellationTokenSource.IsCancellationRequested)
        {
            // With no transform to slide out, the next call brings the page's shop back directly.
            // The exception still goes on to be reported by Detach. After Dispose the filter does
            // not match, and nothing is brought back.
            editAvatarShopTransform = null;
            SwitchToNormalArtbookShop();
            throw;
        }

        if (currentShopType != type || shop.ShopController is not { } opened)
        {
            shop.Close();
            return;
        }

        editAvatarShopTransform = opened.RectTransform;
        // Starts outside the window, at the height of the page's shop, and then slides to X = 0.
        editAvatarShopTransform.AnchoredPosition = TweenOutDestination;
        StartTween(editAvatarShopTransform, editAvatarShopTransform.AnchoredPosition with { X = 0f }, () =>
        {
            ClickBlocker.Hide();
            shop.ShopTweener?.UpdateUGCSelectionBounderies();
        });
    }

    private void BringArtbookShopBack()
    {
        tweener?.Kill();
        EditAvatarShop?.Close();
        editAvatarShopTransform = null;
        if (ArtbookShop is not { ShopTweener: { } shopTweener } shop)
        {
            ClickBlocker.Hide();
            return;
        }

        shop.SetItemRelationsIsUsed(true);
        // The handler is attached before the slide starts and detaches itself, so later slides of
        // the page's shop do not run it. RepeatLastTween starts from the present position and
        // restores the state, open or closed, that the shop had before.
        shopTweener.OnComplete += OnTweenedIn;
        shopTweener.RepeatLastTween();

        void OnTweenedIn()
        {
            shopTweener.OnComplete -= OnTweenedIn;
            ClickBlocker.Hide();
            shopTweener.UpdateUGCSelectionBounderies();
        }
    }

    /// <summary>
    /// Both shops share one tweener, so a new slide replaces the running one. Sliding in also takes
    /// TweenOutDuration here.
    /// </summary>
    private void StartTween(RectTransform target, Vector2 destination, Action onComplete)
    {
        tweener?.Kill();
        tweener = target.TweenAnchoredPosition(destination, tweenConfig.TweenOutDuration).OnComplete(onComplete);
    }
}
