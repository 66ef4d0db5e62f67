using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Account;

/// <summary>Refreshes data after a lost connection, because the presence service does not keep notifications for absent players.</summary>
internal static class MissedNews
{
    /// <summary>
    /// The last session that has tried to connect. Its first connection has missed nothing important, since the data was fetched during the sign-in.
    /// </summary>
    private static readonly StaticState<CancellationToken?> KnownSession = new(() => null);

    public static void OnConnected()
    {
        var session = DataModels.Get<UserSession>();
        var isLate = KnownSession.Value == session.CancellationToken;
        KnownSession.Value = session.CancellationToken;
        if (!session.IsLoggedIn() || session.Profile?.Id is not { } profileId)
            return;

        // The wallet is also read after the first connection, because the player can earn coins before it is open.
        Retry.UntilAnswered(() => ReadWallet(profileId, session.CancellationToken), session.CancellationToken).Detach("The player may not know what he has");
        if (isLate)
            EventBus.Instance.Publish(new NewsMissedEvent(profileId, session.CancellationToken));
    }

    /// <summary>Until the next connection the player gets no news, not even of what he still does on another machine.</summary>
    public static void OnFailed() => KnownSession.Value = DataModels.Get<UserSession>().CancellationToken;

    /// <returns>False if the request failed, or if a newer balance arrived as a notification while it was running.</returns>
    private static async Task<bool> ReadWallet(string profileId, CancellationToken ct)
    {
        var (wallet, isOvertaken) = (DataModels.Get<Wallet>(), false);
        wallet.OnCurrencyValueChange += OnNews;
        try
        {
            return await new GetWalletRequest(profileId).TrySend(ct) && !isOvertaken;
        }
        finally
        {
            wallet.OnCurrencyValueChange -= OnNews;
        }

        void OnNews(IReadOnlyDictionary<string, int> balances) => isOvertaken = true;
    }
}
