/*
 * Forms the base of the packages and holds the values they share. A purchase creates a
 * PurchasePackage command, which calls back ValidatePurchasable and only then starts the payment;
 * subclasses must override that check, because the base refuses. When offers are reloaded,
 * CopyFrom updates the existing object, so that screens bound to it stay current.
 */
using Zephra.Account;

namespace Zephra.Shops;

public class Package(string id, string offerId, string? storeId) : ObservableObject, IPackage
{
    public string Id { get; } = id;

    /// <summary>The offer's id, which an order refers to.</summary>
    public string OfferId { get; set; } = offerId;

    public string? StoreId { get; private set; } = storeId;

    public string? Name { get; set => SetField(ref field, value); }

    /// <summary>
    /// Reports a change of Cost, the text that is derived from it.
    /// </summary>
    public virtual Price Price { get; set => SetField(ref field, value, nameof(Cost)); }

    /// <summary>
    /// Translated on each read, so play money follows the language in use at that time.
    /// </summary>
    public string? Cost => PlayMoney.Translate(Price.Formatted);

    public Contents Contents { get; set => SetField(ref field, value); } = new();

    public Sale Sale { get; set => SetField(ref field, value); }

    public virtual bool IsSubscription => false;

    public Task Purchase(CancellationToken ct) => CreateCommand().Execute(this, ct);

    public Task PurchaseAnonymous(CancellationToken ct) => CreateCommand().ExecuteAnonymous(this, ct);

    /// <summary>Throws if the player is not allowed to buy this package.</summary>
    public virtual Task ValidatePurchasable(CancellationToken ct) =>
        Task.FromException(new InvalidOperationException("Attempting to buy base package. This is not allowed"));

    /// <summary>Takes over the values of a newer package for the same product.</summary>
    public void CopyFrom(Package other)
    {
        // Id is not copied, so both packages must be for the same product. Setting the properties,
        // not the fields, tells observers about the changes.
        OfferId = other.OfferId;
        StoreId = other.StoreId;
        Name = other.Name;
        Price = other.Price;
        Contents = other.Contents;
        Sale = other.Sale;
    }

    protected static async Task<bool> IsPlayerVip(CancellationToken ct) => (await ServiceLocator.GetInstance<IAccountController>().GetMyAccount(ct)).IsVip;

    private static PurchasePackage CreateCommand() => ServiceLocator.GetInstance<IInjector>().Create<PurchasePackage>()!;
}
