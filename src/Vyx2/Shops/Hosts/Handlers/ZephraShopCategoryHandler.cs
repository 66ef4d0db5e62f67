using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Collapses a shop to its tabs when the player clicks the selected tab, and expands it again when he clicks any tab.</summary>
public sealed class ZephraShopCategoryHandler : IDisposable
{
    private readonly ZephraShopHandler shopHandler;
    private readonly ShopController shop;
    private bool isFolded;

    public ZephraShopCategoryHandler(ZephraShopHandler shopHandler)
    {
        (this.shopHandler, shop) = (shopHandler, shopHandler.GetShopController()!);
        EventBus.Instance.BindToEvent<SlidingShopCategoryEvent>(OnCategoryClicked);
    }

    public void OnShowShop() => Mark(isFolded: false);

    public void Minimize()
    {
        Mark(isFolded: true);
        shopHandler.OnlyShowCategories();
    }

    public void Dispose() => EventBus.Instance.UnbindFromEvent<SlidingShopCategoryEvent>(OnCategoryClicked);

    /// <summary>Stores whether the shop is collapsed. A collapsed shop has no highlighted tab.</summary>
    private void Mark(bool isFolded)
    {
        this.isFolded = isFolded;
        shop.SelectedCategoryModel?.Selected = !isFolded;
    }

    private void OnCategoryClicked(SlidingShopCategoryEvent e)
    {
        if (e.ShopController != shop || !shopHandler.IsWanted || e.Renderer.Model is not ShopCategoryModel clicked)
            return;

        if (!isFolded && clicked == shop.SelectedCategoryModel)
        {
            Minimize();
            return;
        }

        if (isFolded)
        {
            shopHandler.Show(useTween: true);
            IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_myhome_9_OpenHomeShop).Detach("A step of the intro was lost");
        }

        if (clicked != shop.SelectedCategoryModel)
            clicked.ExecuteOnClick?.Invoke(clicked);
    }
}
