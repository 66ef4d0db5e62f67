/*
 * Starts to load the shop when initialized, records its resting position once it has loaded, and
 * then moves it between that position and one further right. All slides go through TweenTo, which
 * keeps only one running. IsWanted holds the latest wish, so Show and Hide may be called before
 * loading ends. The category handler folds the shop through OnlyShowCategories and unfolds it
 * through Show.
 */
using System.Numerics;
using Engine.Tweens;
using Engine.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Slides a <see cref="ShopController"/> in from the right and out again. Its items are loaded after the first slide.</summary>
public sealed class ZephraShopHandler : ShopHandlerBase
{
    internal const float SlideSeconds = 0.4f;

    private const float WidthsOutOfSight = 1.5f;

    private GenericShopController host = null!;
    private RectTransform container = null!;
    private ShopLoaderWithContainingLayout loader = null!;
    private ZephraShopCategoryHandler? categoryHandler;
    private ShopController? shop;
    private Tween? slide;
    private Vector2 whenShown;
    private bool hasBeenShown;

    /// <summary>Whether the shop should be visible. False as soon as it starts to hide, so that it ignores clicks for the next shop.</summary>
    public bool IsWanted
    {
        get;
        private set
        {
            field = value;
            shop?.GetOrAdd<CanvasGroup>().TakesHits = value;
        }
    } = true;

    /// <summary>
    /// Computed on each access because the container's width can change. With a width of 400 the
    /// shop rests 1.5 * 400 = 600 to the right of its shown position.
    /// </summary>
    private Vector2 WhenHidden => whenShown + new Vector2(WidthsOutOfSight * container.Width, 0f);

    public override void Initialize(GenericShopController host, string shopConfigNameOrLookUpId, RectTransform? shopContainer, bool useTweenForFirstShopSwitch)
    {
        (this.host, container) = (host, shopContainer ?? throw new ArgumentNullException(nameof(shopContainer)));
        loader = new ShopLoaderWithContainingLayout(shopConfigNameOrLookUpId, container, host.IsGenderSpecific, beginLoadImmediately: false, host.ExtraShopFilters);
        loader.OnLoaded += () => OnShopLoaded(useTweenForFirstShopSwitch);
    }

    public ShopController? GetShopController() => loader.ShopController;

    public override void Show(bool useTween)
    {
        IsWanted = true;
        if (shop is null)
            return;

        TweenTo(whenShown, useTween, OnShown);
        categoryHandler?.OnShowShop();
    }

    public override void Hide(Action onComplete, bool useTween)
    {
        IsWanted = false;
        // A shop that has not loaded has nothing to slide out, so the next one may appear at once.
        // OnShopLoaded later finds IsWanted false and leaves this one hidden.
        if (shop is null)
            onComplete();
        else
            TweenTo(WhenHidden, useTween, onComplete);
    }

    public override void Minimize()
    {
        // OnShopLoaded sets both the shop and the category handler, so a shop that is present
        // implies a category handler.
        if (shop is { IsInitialized: true })
            categoryHandler!.Minimize();
    }

    /// <summary>
    /// The shift is the container's width less its own horizontal position and the width of the
    /// tabs: 400, 0 and 80 give 320, which leaves 80 for the tabs.
    /// </summary>
    public void OnlyShowCategories()
    {
        // If the shop is being hidden, that slide must not be replaced: the next shop waits for its end.
        if (IsWanted)
            TweenTo(whenShown + new Vector2(container.Width - container.AnchoredPosition.X - (shop!.CategoryListTransform?.Width ?? 0f), 0f), useTween: true);
    }

    public override void SetVisibility(bool isVisible) => GetShopController()?.Visible = isVisible;

    public override void Reload() => loader.Reload();

    public override ColorPalette[]? CurrentColorPalettes() => GetShopController()?.CurrentColorPalettes;

    public override void Dispose()
    {
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        // The slide moves the shop's transform, so it must stop before the loader closes the shop.
        slide?.Kill();
        categoryHandler?.Dispose();
        loader.Dispose();
    }

    private void OnShopLoaded(bool useTween)
    {
        shop = loader.ShopController!;
        // The resting position must be read before the shop is moved, because WhenHidden is
        // derived from it.
        whenShown = shop.RectTransform.AnchoredPosition;
        shop.RectTransform.AnchoredPosition = WhenHidden;
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
        shop.OnItemRendererClicked += OnItemRendererClicked;
        shop.OnCategoryChanged += OnCategoryChanged;
        // Needs the loaded shop, and must exist before Show, which tells it that the shop is
        // unfolded.
        categoryHandler = new ZephraShopCategoryHandler(this);
        if (IsWanted)
            Show(useTween);
    }

    /// <summary>Moves the hidden shop again, because the position outside the window depends on the window's size.</summary>
    private void OnDimensionsChanged(PixelSize size)
    {
        if (!IsWanted)
            TweenTo(WhenHidden, useTween: false);
    }

    private void OnShown()
    {
        // Show can run many times, but only the first slide that reaches its end loads the items.
        if (hasBeenShown)
            return;

        hasBeenShown = true;
        shop!.LoadItemsForSelectedCategories().Detach("A shop shows no items");
    }

    private void TweenTo(Vector2 destination, bool useTween, Action? onComplete = null)
    {
        // Two slides at once would compete for the position. The killed one does not run its
        // callback, which is how a newer Show or Hide overrides an older one.
        slide?.Kill();
        var target = shop!.RectTransform;
        if (!useTween)
        {
            target.AnchoredPosition = destination;
            onComplete?.Invoke();
            return;
        }

        // Published before the shop moves, so that the offset is the whole way still to go. A shop
        // stopped at 200 on its way in and sent back to 600 reports 400.
        EventBus.Instance.Publish(new ShopUIEvent(ShopUIEvent.EventType.TweenBegan) { GenericShopController = host, Offset = destination - target.AnchoredPosition });
        slide = target.TweenAnchoredPosition(destination, SlideSeconds).SetEase(Ease.InCubic).OnComplete(() => onComplete?.Invoke());
    }
}
