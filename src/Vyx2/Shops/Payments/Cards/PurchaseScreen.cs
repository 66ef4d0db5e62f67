/*
 * Hands each package to the cards with its id and passes a press on a card's buy button on as
 * OnBuyPackage. InitializePackages also sets the badges of the page and then shows its content. It
 * can be called again with new packages. SetRenderToTextures should come before it, because the
 * cards read their pet stages while they are being filled.
 */
using Engine.Text;
using Vyx2.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A page of package cards. Each card has the id of the package that it shows.</summary>
public abstract class PurchaseScreen<T> : Component
    where T : class, IPackage
{
    public event Action<T>? OnBuyPackage;

    [Authored]
    private SceneObject ContentContainer { get; set; } = null!;

    [Authored]
    private List<SalesBadge> ResourceSaleBadges { get; set; } = [];

    [Authored]
    private List<SalesBadge> PriceSaleBadges { get; set; } = [];

    [Authored]
    private List<SalesBadge> BothGenderSaleBadges { get; set; } = [];

    /// <summary>
    /// Searched for on first use and then kept, so cards added to the container later are not
    /// found. Inactive cards are included because they are filled as well.
    /// </summary>
    protected IReadOnlyList<PurchasePackage<T>> PackageViews => field ??= [.. ContentContainer.GetAllInChildren<PurchasePackage<T>>(includeInactive: true)];

    public void InitializePackages(IReadOnlyList<T>? packages)
    {
        if (packages is null)
            return;

        var gender = PaymentsGenderAdapter.Create().GetActiveGender();
        // Several cards can share an id, as the cards for the states of a subscription do. An id
        // without a card gives an empty group.
        var cards = PackageViews.ToLookup(card => card.Id);
        foreach (var package in packages)
        {
            foreach (var card in cards[package.Id])
            {
                card.SetModel(package, gender);
                // Removing the handler first keeps it attached once. After a second call without
                // this, one press would raise OnBuyPackage twice.
                card.OnBuyButtonPressed -= BuyPackagePressed;
                card.OnBuyButtonPressed += BuyPackagePressed;
            }
        }

        // One package on sale is enough for the sale badges, but the badge for both genders needs
        // every package to qualify. An empty list gives false for the first two and true for the
        // third.
        SetSale(ResourceSaleBadges, packages.Any(package => package.Sale.SaleType.HasFlag(SaleType.ResourcesSale)));
        SetSale(PriceSaleBadges, packages.Any(package => package.Sale.SaleType.HasFlag(SaleType.PriceSale)));
        SetSale(BothGenderSaleBadges, packages.All(Vyx2PackageExtensions.AllItemsIncluded));
        ContentContainer.SetActive(true);
    }

    public void BlockInteraction(bool block)
    {
        foreach (var card in PackageViews)
            card.BlockInteraction(block);
    }

    public void SetRenderToTextures(RenderTextureVisualizer? first, RenderTextureVisualizer? second)
    {
        foreach (var card in PackageViews)
            card.SetRenderToTextures(first, second);
    }

    protected override void OnCreated()
    {
        // The card of the best package has a larger button, and on it a larger price.
        foreach (var cards in PackageViews.GroupBy(card => card.BuyButton.RectTransform.SizeDelta))
            TextGraphic.SizeAlike([.. cards.Select(card => card.PriceText).OfType<TextGraphic>()]);
    }

    /// <summary>
    /// Subclasses can override this to act before the order is passed on, or instead of it.
    /// </summary>
    protected virtual void BuyPackagePressed(T model) => OnBuyPackage?.Invoke(model);

    private static void SetSale(List<SalesBadge> badges, bool hasSale) => badges.ForEach(badge => badge.SetSale(hasSale));
}
