using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The player's balances by currency; "soft" and "hard" are the game's own two.</summary>
public sealed class Wallet : DataModelBase
{
    /// <summary>A whole list of balances was loaded.</summary>
    public event Action? OnWalletSet;

    /// <summary>One balance was set.</summary>
    public event Action<Wallet>? OnWalletValueChange;

    /// <summary>All balances of one notification were set.</summary>
    public event Action<IReadOnlyDictionary<string, int>>? OnCurrencyValueChange;

    public Dictionary<string, int> CurrencyAmounts { get; } = [];

    /// <summary>0 for a currency that the player never had.</summary>
    public int GetAmount(string currency) => CurrencyAmounts.GetValueOrDefault(currency);

    public bool HasHadCurrency(string currency) => CurrencyAmounts.ContainsKey(currency);

    public void SetAmount(string currency, int value)
    {
        CurrencyAmounts[currency] = value;
        OnWalletValueChange?.Invoke(this);
        EventBus.Instance.Publish(new BalanceChangedEvent());
    }

    public void Clear() => CurrencyAmounts.Clear();

    /// <summary>Replaces all balances by a list of objects with "currency" and "count".</summary>
    public void LoadFromJson(IEnumerable<Dictionary<string, object?>?> json)
    {
        Clear();
        foreach (var balance in json)
            CurrencyAmounts.Add(balance.GetString("currency") ?? "", balance.GetInt("count"));
        OnWalletSet?.Invoke();
    }

    /// <summary>Pays with one currency for another. False, with a word to the player, where he cannot.</summary>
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
            // Only the answer may have been lost. Who is told of a failure pays again.
            if (e.MayOwnItems && await ReadAnew(ct) && GetAmount(to) >= hadBefore + purchasedAmount)
                return true;

            EventBus.Instance.Publish(new GenericErrorPopupEvent());
        }

        return false;
    }

    /// <summary>For times when a notification may have been lost. False, with the balances as they were, where there is no answer.</summary>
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
