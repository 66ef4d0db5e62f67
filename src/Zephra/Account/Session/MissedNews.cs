using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Account;

/// <summary>Notices are not kept for a player whose connection is broken, so what they would have changed is read again.</summary>
internal static class MissedNews
{
    /// <summary>The one that has had its first chance to connect. What came before that was read while signing in.</summary>
    private static readonly StaticState<CancellationToken?> KnownSession = new(() => null);

    public static void OnConnected()
    {
        var session = DataModels.Get<UserSession>();
        var isLate = KnownSession.Value == session.CancellationToken;
        KnownSession.Value = session.CancellationToken;
        if (!session.IsLoggedIn() || session.Profile?.Id is not { } profileId)
            return;

        // Coins can be earned before the first connection stands.
        Insistence.Insist(() => ReadWallet(profileId, session.CancellationToken), session.CancellationToken).Detach("The player may not know what he has");
        if (isLate)
            EventBus.Instance.Publish(new NewsMissedEvent(profileId, session.CancellationToken));
    }

    public static void OnFailed() => KnownSession.Value = DataModels.Get<UserSession>().CancellationToken;

    /// <returns>False also where news has overtaken the answer, which is then the older of the two.</returns>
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
