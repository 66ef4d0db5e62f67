/*
 * Buys one or all entries of the list and puts the player's copies in place of the shop's items. A
 * click goes through Buy to Purchase, and what was bought then passes through OnBought to
 * TakeOver. Items that arrive another way enter TakeOver from OnInventoryGrown. IsBuying blocks a
 * second purchase while one runs, and TakeOver updates entries, screen and basket before it calls
 * the opener back.
 */
using Vyx2.Assets;
using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed partial class UnownedItemsSelector
{
    /// <summary>Whether a purchase is in progress. Until it ends, clicks that would change the list are ignored.</summary>
    public bool IsBuying { get; private set; }

    internal void OnBuyClick(ItemSelectorModel entry)
    {
        if (IsBuying || !entry.IsToBuy)
            return;

        Buy([entry], PurchaseMode.Single).Detach("UnownedItemsSelector: Failed to buy item");
        AudioMappingController.Instance.PlaySound("btn_buy_what_are_you_wearing");
        OnBuyButtonOrBuyAllButtonClicked?.Invoke();
    }

    /// <summary>
    /// Returns the player's copies, or an empty list if nothing was bought. Single mode buys only
    /// the first item, so the list must not be empty.
    /// </summary>
    private static async Task<IReadOnlyList<VYXItemRelation>> Purchase(IReadOnlyList<VYXItemRelation> wanted, PurchaseMode mode)
    {
        var basket = new BasketModel(PurchaseGates.CurrentBasket().Id);
        foreach (var item in wanted)
            basket.AddModel(item);
        if (mode == PurchaseMode.All)
            return await PurchaseAllItemsInBasket.Execute(basket) ?? [];

        try
        {
            return await PurchaseSingleItem.Execute(wanted[0], CancellationToken.None, basket) is { } bought ? [bought] : [];
        }
        catch (UnknownPurchaseException)
        {
            // The basket has already told the player that the purchase failed.
            return [];
        }
    }

    private static void LoadCategoriesNoWait() =>
        Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>().OrNull()?.LoadItemsForSelectedCategories().Detach("Failed to load categories");

    private void OnBuyAll()
    {
        if (IsBuying || !entries.Exists(entry => entry.IsToBuy))
            return;

        Buy(entries.FindAll(entry => entry.IsToBuy), PurchaseMode.All).Detach("Not all things of the list could be bought");
        OnBuyButtonOrBuyAllButtonClicked?.Invoke();
    }

    private async Task Buy(List<ItemSelectorModel> wanted, PurchaseMode mode)
    {
        IReadOnlyList<VYXItemRelation> bought;
        try
        {
            // Set before the first await, so a second click already finds it. Redraw with no
            // entries only refreshes the totals and the buy-all button.
            IsBuying = true;
            Redraw([]);
            bought = await Purchase(wanted.ConvertAll(entry => entry.ItemRelation), mode);
        }
        finally
        {
            // Runs after an exception too, or the list would stay locked. The flag must fall
            // before Redraw, which reads it for the button.
            IsBuying = false;
            Redraw([]);
        }

        // Matches by ItemId in the order of wanted: A, B, C wanted and C, A bought gives pairs for
        // A and C.
        if (bought.Count > 0)
            OnBought([.. wanted.Join(bought, entry => entry.ItemRelation.ItemId, owned => owned.ItemId, (entry, owned) => (entry, owned))], mode);
    }

    /// <summary>Passes the bought copies to the screen that opened the list, even if the list was closed meanwhile.</summary>
    private void OnBought(List<(ItemSelectorModel Entry, VYXItemRelation Owned)> pairs, PurchaseMode mode)
    {
        if (mode == PurchaseMode.All)
            quillfenTracker?.OnBuyMultipleItems();
        else
            quillfenTracker?.OnBuySingleItem();

        TakeOver(pairs);
        LoadCategoriesNoWait();
        CloseIfDone();
        if (mode == PurchaseMode.Single)
            Complete(IntroQuestId.intro_quest_2022_dressup_1_BuyItemInBasket);
    }

    /// <summary>Handles items that the player receives in another way while the list is open, for example in a package or as a gift.</summary>
    private void OnInventoryGrown(InventoryGrownEvent e)
    {
        // If two copies of one item arrive, the entry takes the first.
        var pairs = entries.Where(entry => entry.IsToBuy)
            .Join(e.Arrived.OfType<VYXItemRelation>(), entry => entry.ItemRelation.ItemId, owned => owned.ItemId, (entry, owned) => (entry, owned))
            .DistinctBy(pair => pair.entry)
            .ToList();
        // A running purchase hands over its own items in OnBought.
        if (IsBuying || pairs is [])
            return;

        TakeOver(pairs);
        CloseIfDone();
    }

    private void TakeOver(List<(ItemSelectorModel Entry, VYXItemRelation Owned)> pairs)
    {
        // Read before the loop overwrites the entries; the basket and the callback need the shop's
        // items.
        var listed = pairs.ConvertAll(pair => pair.Entry.ItemRelation);
        foreach (var (entry, owned) in pairs)
            entry.ItemRelation = owned;
        Redraw(pairs.Select(pair => pair.Entry));

        var currentBasket = PurchaseGates.CurrentBasket();
        // Intersect reads the basket's models into a set before the first removal, so the basket
        // can change during the loop.
        foreach (var item in listed.Intersect(currentBasket.GetAllModels()))
            currentBasket.RemoveModel(item);

        onItemsBoughtCallback?.Invoke(listed, pairs.ConvertAll(pair => pair.Owned), ListHasUnownedItems);
    }
}
