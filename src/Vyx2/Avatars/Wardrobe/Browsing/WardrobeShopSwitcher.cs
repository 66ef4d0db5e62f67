using System.Numerics;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Opens each shop of the wardrobe once, and shows one at a time. Items load while a shop is hidden, to avoid flickering.</summary>
public sealed class WardrobeShopSwitcher : ZephraBehaviour
{
    /// <summary>The delay before each hidden shop is loaded, so that the visible shop gets its pictures first.</summary>
    private const double SecondsBetweenPreloads = 0.3;

    private static readonly Vector2 OutOfSight = new(0f, 99999f);

    private readonly Dictionary<ShopConfig, Task<ShopController>> shopControllers = [];
    private GenderSpecificWardrobeConfigs configs = null!;
    private WardrobeShopTweener? tweener;
    private RectTransform host = null!;
    private RectTransform parked = null!;

    /// <summary>Cancelled when the wardrobe's layout closes, which may happen before this object is destroyed.</summary>
    private CancellationToken visit;

    private ShopController? currentShopController;
    private ShopConfig? currentShopConfig;
    private WardrobeModel.Tab selectedTabBeforeTweening;
    private bool isShowing;

    public void Initialize(RectTransform shopContainer, GenderSpecificWardrobeConfigs shopConfigs)
    {
        tweener = new WardrobeShopTweener(shopContainer);
        configs = shopConfigs;
        selectedTabBeforeTweening = WardrobeModel.Instance.SelectedTab;
        host = WardrobeLayout.Find(WardrobeLayout.ShopContainer);
        visit = host.Lifetime;
        parked = (RectTransform)new SceneObject("Hidden shops", host, rect: true) { Layer = LayerTable.UI }.Transform;
        parked.FitToParent();
        parked.AnchoredPosition = OutOfSight;
    }

    /// <summary>Shows the current shop, and then opens the others in the background.</summary>
    public void PreloadShops() => PreloadShopsInner(visit).Detach("The shops of the wardrobe did not open");

    /// <summary>Shows a shop. If several shops are requested during a slide, only the last one is shown.</summary>
    public void ShowShop(ShopConfig shopConfig) => Show(shopConfig, visit).Detach("A shop of the wardrobe did not open");

    protected override void OnDestroyed() => tweener?.Dispose();

    private async Task PreloadShopsInner(CancellationToken token)
    {
        await Show(WardrobeModel.Instance.CurrentShop!, token);
        foreach (var config in (ShopConfig[])[configs.OwnedClothesConfig, configs.UnownedClothesConfig, configs.OwnedBeautyConfig, configs.UnownedBeautyConfig])
        {
            await App.Loop.Seconds(SecondsBetweenPreloads, token);
            await GetShopController(config, token);
        }
    }

    private async Task Show(ShopConfig shopConfig, CancellationToken token)
    {
        currentShopConfig = shopConfig;
        if (isShowing)
            return;

        isShowing = true;
        try
        {
            do
                await ShowShopInner(shopConfig = currentShopConfig, token);
            while (shopConfig != currentShopConfig);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Show no shop, because the old one does not belong to the selected tab. A click on the tab tries again.
            WardrobeModel.Instance.CurrentShop = null;
            currentShopController?.Transform.SetParent(parked, keepWorldPlacement: false);
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            await tweener!.TweenIn(token);
            throw;
        }
        finally
        {
            isShowing = false;
        }
    }

    private async Task ShowShopInner(ShopConfig shopConfig, CancellationToken token)
    {
        var isFirst = currentShopController is null;
        var slides = !isFirst && selectedTabBeforeTweening != WardrobeModel.Instance.SelectedTab;
        selectedTabBeforeTweening = WardrobeModel.Instance.SelectedTab;

        var slidingOut = slides ? tweener!.TweenOut(token) : Task.CompletedTask;
        var isNew = !shopControllers.ContainsKey(shopConfig);
        var shop = await GetShopController(shopConfig, token);
        if (!isNew)
            await shop.LoadItemsForSelectedCategories();
        await slidingOut;
        await App.Loop.NextFrame(token);

        currentShopController?.Transform.SetParent(parked, keepWorldPlacement: false);
        currentShopController = shop;
        Managers.GlobalValuesManager.Set<CurrentShopController>(shop);
        shop.Transform.SetParent(host, keepWorldPlacement: false);

        // Lets the camera and the avatar's pose follow the new shop's category.
        if (!isFirst && shop.SelectedCategoryModel is { } category)
            EventBus.Instance.Publish(new ClickCategoryRendererEvent(category));
        if (slides)
            await tweener!.TweenIn(token);
        EventBus.Instance.Publish(new WardrobeUIEvent(WardrobeUIEvent.EventType.ShopBecameVisible, layout: null));
    }

    private Task<ShopController> GetShopController(ShopConfig shopConfig, CancellationToken token) =>
        shopControllers.GetValueOrDefault(shopConfig) is { IsFaulted: false } known ? known : shopControllers[shopConfig] = LoadShopController(shopConfig, token);

    private async Task<ShopController> LoadShopController(ShopConfig shopConfig, CancellationToken token)
    {
        var shop = await ShopUtility.OpenShop(shopConfig.Name, parked, configs.IsGenderSpecific(shopConfig), token, beginLoadImmediately: false);

        // Each shop that opens sets itself as the current one, so restore the visible shop.
        Managers.GlobalValuesManager.Set<CurrentShopController>(currentShopController);
        try
        {
            await shop.Initialization.WaitAsync(token);
            await shop.LoadItemsForSelectedCategories();
            return shop;
        }
        catch
        {
            shop.OrNull()?.Close();
            throw;
        }
    }
}
