using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The player's balances by currency; "soft" is coins and "hard" is diamonds.</summary>
public sealed class Wallet : DataModelBase
{
    /// <summary>Raised after all balances were loaded.</summary>
    public event Action? OnWalletSet;

    /// <summary>Raised after one balance was set.</summary>
    public event Action<Wallet>? OnWalletValueChange;

    /// <summary>Raised after all balances of a notification were set.</summary>
    public event Action<IReadOnlyDictionary<string, int>>? OnCurrencyValueChange;

    public Dictionary<string, int> CurrencyAmounts { get; } = [];

    /// <summary>The player's balance; 0 for a currency that he never had.</summary>
    public int GetAmount(string currency) => CurrencyAmounts.GetValueOrDefault(currency);

    public bool HasHadCurrency(string currency) => CurrencyAmounts.ContainsKey(currency);

    public void SetAmount(string currency, int value)
    {
        CurrencyAmounts[currency] = value;
        OnWalletValueChange?.Invoke(this);
        EventBus.Instance.Publish(new BalanceChangedEvent());
    }

    public void Clear() => CurrencyAmounts.Clear();

    /// <summary>Replaces all balances with those in a list of objects that have the keys "currency" and "count".</summary>
    public void LoadFromJson(IEnumerable<Dictionary<string, object?>?> json)
    {
        Clear();
        foreach (var balance in json)
            CurrencyAmounts.Add(balance.GetString("currency") ?? "", balance.GetInt("count"));
        OnWalletSet?.Invoke();
    }

    /// <summary>Buys an amount of one currency with another. Gives false if that fails; the player has then been told why.</summary>
    public async Task<bool> ExchangeCurrency(string from, string to, int purchasedAmount, CancellationToken ct)
    {
        var hadBefore = GetAmount(to);
        try
        {
            return await Services.ProfileWalletService.ExchangeCurrency(from, to, purchasedAmount).Send(ct);
        }
        catch (NotEnoughCurrencyException e)
        {
            if (e.Currency == "hard")
                EventBus.Instance.Publish(new NotEnoughHardCurrencyEvent());
            else if (e.Currency == "soft")
                EventBus.Instance.Publish(new NotEnoughSoftCurrencyEvent());
        }
        catch (UnknownPurchaseException e)
        {
            // The exchange may have succeeded although its answer was lost. If the player were told that it failed, he would pay twice.
            if (e.MayOwnItems && await ReadAnew(ct) && GetAmount(to) >= hadBefore + purchasedAmount)
                return true;

            EventBus.Instance.Publish(new GenericErrorPopupEvent());
        }

        return false;
    }

    /// <summary>Reloads the balances, for times when a notification may have been lost. Gives false, and changes nothing, if that fails.</summary>
    public static async Task<bool> ReadAnew(CancellationToken ct)
    {
        try
        {
            return await Services.ProfileWalletService.GetWallet(ServiceHelper.CurrentProfileId!).TrySend(ct);
        }
        catch (InvalidDataException e)
        {
            Report.Exception(e, "The balances are not known");
            return false;
        }
    }

    protected override void OnLoad()
    {
        PresenceConnection.Instance.RegisterToNotification<PresenceNotificationWalletChangedPayload>(
            NotificationName.WalletBalanceChanged, OnBalanceChanged);
        Done();
    }

    private void OnBalanceChanged(PresenceNotificationWalletChangedPayload payload)
    {
        if (payload.Changes is not { } changes)
            return;

        foreach (var change in changes)
            SetAmount(change.Currency, change.GetTotalInt());
        OnCurrencyValueChange?.Invoke(CurrencyAmounts);
    }
}
