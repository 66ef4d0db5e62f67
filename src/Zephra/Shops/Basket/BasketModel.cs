/*
 * Holds chosen items and buys one or all of them through the purchase service. Both purchase
 * methods go through BuyItemsInternal, which counts the purchase as under way, calls the service
 * and turns two known failures into events and an empty list. Only after a success do they take
 * the items out and announce it. Views follow Changed and read the state again.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The items that a player wants to buy together.</summary>
public sealed class BasketModel(string id)
{
    private const int DaysBeforeExpiration = 10;

    private static readonly StaticState<int> PurchasesOfAllBaskets = new(() => 0);

    /// <summary>
    /// Set at creation and not extended by later use: a basket made on a Monday at noon UTC expires
    /// after noon on the Thursday of the next week.
    /// </summary>
    private readonly DateTime expirationTime = DateTime.UtcNow.AddDays(DaysBeforeExpiration);
    private readonly List<IItemRelation> models = [];
    /// <summary>
    /// A counter, not a flag, because purchases can overlap: if two run and one ends, 1 is left and
    /// IsBuying stays true.
    /// </summary>
    private int purchasesUnderWay;

    public event Action<BasketModel, IItemRelation>? OnAddItem;

    public event Action<BasketModel, IItemRelation>? OnRemoveItem;

    public event Action<BasketModel, IItemRelation>? OnItemBoughtSuccess;

    public event Action<BasketModel, IReadOnlyList<IItemRelation>>? OnAllItemsBoughtSuccess;

    /// <summary>Raised whenever the items or <see cref="IsBuying"/> may have changed.</summary>
    public event Action? Changed;

    /// <summary>Whether any basket is being bought, including temporary baskets for a single purchase.</summary>
    public static bool IsAnyBuying => PurchasesOfAllBaskets.Value > 0;

    public string Id { get; } = id;

    public bool IsBuying => purchasesUnderWay > 0;

    public bool IsExpired() => DateTime.UtcNow > expirationTime;

    public int GetItemCount() => models.Count;

    public bool IsEmpty() => models.Count == 0;

    /// <summary>
    /// Gives a copy, so a caller can keep or loop over it while the basket changes.
    /// </summary>
    public IItemRelation[] GetAllModels() => [.. models];

    public void AddModel(IItemRelation item)
    {
        // A duplicate is not stored twice, but both events are still raised, so OnAddItem does not
        // prove that the count grew.
        if (!models.Contains(item))
            models.Add(item);
        OnAddItem?.Invoke(this, item);
        Changed?.Invoke();
    }

    public void RemoveModel(IItemRelation item)
    {
        models.Remove(item);
        OnRemoveItem?.Invoke(this, item);
        Changed?.Invoke();
    }

    public void RemoveModelAt(int index) => RemoveModel(models[index]);

    public void RemoveAllModels()
    {
        // Only Changed is raised here; OnRemoveItem receivers hear nothing about the single items.
        models.Clear();
        Changed?.Invoke();
    }

    /// <summary>Buys one item. Gives it as it now stands in the player's inventory, or an empty list if the purchase failed.</summary>
    public async Task<IReadOnlyList<IItemRelation>> BuyItem(IItemRelation item, CancellationToken ct)
    {
        var bought = await BuyItemsInternal([item], BasketEventType.BUY_SINGLE_FAILED, ct);
        // After a failure BuyItemsInternal has already reported it, so the item stays in the
        // basket and no success is announced.
        if (bought.Count != 1)
            return bought;

        models.Remove(item);
        EventBus.Instance.Publish(new BasketEvent(BasketEventType.BUY_SINGLE_SUCCEEDED));
        OnItemBoughtSuccess?.Invoke(this, item);
        Changed?.Invoke();
        PublishBought(item);
        return bought;
    }

    /// <summary>Buys the whole basket; gives null if it is empty. Items that are added during the purchase stay in the basket.</summary>
    public async Task<IReadOnlyList<IItemRelation>?> BuyAllItems(CancellationToken ct)
    {
        if (IsEmpty())
            return null;

        var modelsToBuy = GetAllModels();
        var bought = await BuyItemsInternal(modelsToBuy, BasketEventType.BUY_ALL_FAILED, ct);
        if (bought.Count == 0)
            return bought;

        // Removes only what was in the copy: if A and B were bought and C was added during the
        // wait, C stays.
        models.RemoveAll(modelsToBuy.Contains);
        EventBus.Instance.Publish(new BasketEvent(BasketEventType.BUY_ALL_SUCCEEDED));
        OnAllItemsBoughtSuccess?.Invoke(this, bought);
        Changed?.Invoke();
        foreach (var item in bought)
            PublishBought(item);
        return bought;
    }

    private static void PublishBought(IItemRelation item) =>
        EventBus.Instance.Publish(new BasketEvent(BasketEventType.ITEM_BOUGHT, new BasketPurchasePayload(item)));

    private async Task<IReadOnlyList<IItemRelation>> BuyItemsInternal(IReadOnlyList<IItemRelation> items, BasketEventType failure, CancellationToken ct)
    {
        var shop = Services.Require<IManagedPurchaseService>();
        try
        {
            // The counters rise before Changed is raised, so receivers already see IsBuying as
            // true.
            purchasesUnderWay++;
            PurchasesOfAllBaskets.Value++;
            Changed?.Invoke();
            return await shop.PurchaseItemsAsync(DataModels.Get<UserSession>().Profile!.Id!, items, null, ct);
        }
        catch (NotEnoughCurrencyException)
        {
            // The caller chooses the event type, which tells a failed single purchase from a
            // failed purchase of the whole basket. Exceptions other than the two caught here,
            // cancellation included, reach the caller.
            EventBus.Instance.Publish(new BasketEvent(failure, new BasketItemsPayload(this, models)));
        }
        catch (UnknownPurchaseException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_PURCHASE_WENT_WRONG" });
        }
        finally
        {
            // Runs on success too, before the caller removes the items. Receivers of Changed
            // therefore see the basket with its items still in it first, and hear of their removal
            // with the next Changed.
            purchasesUnderWay--;
            PurchasesOfAllBaskets.Value--;
            Changed?.Invoke();
        }

        return [];
    }
}
