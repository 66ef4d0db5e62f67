using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Folds a shop to its strip of tabs when the selected one is clicked, and unfolds it at the next click.</summary>
public sealed class ZephraShopCategoryHandler : IDisposable
{
    private readonly ZephraShopHandler shopHandler;
    private readonly ShopController shop;
    private ShopCategoryModel? currentCategory;

    public ZephraShopCategoryHandler(ZephraShopHandler shopHandler)
    {
        (this.shopHandler, shop) = (shopHandler, shopHandler.GetShopController()!);
        EventBus.Instance.BindToEvent<SlidingShopCategoryEvent>(OnCategoryClicked);
        OnShowShop();
    }

    public void OnShowShop() => Mark(shop.SelectedCategoryModel);

    public void Minimize()
    {
        Mark(null);
        shopHandler.OnlyShowCategories();
    }

    public void Dispose() => EventBus.Instance.UnbindFromEvent<SlidingShopCategoryEvent>(OnCategoryClicked);

    private void Mark(ShopCategoryModel? category)
    {
        currentCategory?.Selected = false;
        currentCategory = category;
        category?.Selected = true;
    }

    private void OnCategoryClicked(SlidingShopCategoryEvent e)
    {
        if (e.ShopController != shop || !shopHandler.IsWanted || e.Renderer.Model is not ShopCategoryModel clicked)
            return;

        if (clicked == currentCategory)
        {
            Minimize();
            return;
        }

        if (currentCategory is null)
        {
            shopHandler.Show(useTween: true);
            IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_9_OpenHomeShop).Detach("A step of the intro was lost");
        }

        Mark(clicked);
        if (clicked != shop.SelectedCategoryModel)
            clicked.ExecuteOnClick?.Invoke(clicked);
    }
}
