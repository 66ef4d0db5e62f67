/*
 * Builds the wallet's requests without sending them; the caller chooses between Send and TrySend,
 * as Wallet does.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ProfileWalletService : ServiceBase
{
    public GetWalletRequest GetWallet(string profileId) => new(profileId);

    public ExchangeCurrencyRequest ExchangeCurrency(string from, string to, int purchasedAmount) => new(from, to, purchasedAmount);
}
