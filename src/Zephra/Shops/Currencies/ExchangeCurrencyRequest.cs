/*
 * Posts an exchange for the profile of the current session to the wallet service. Success gives
 * true without a look at the answer, while a failure throws instead of giving false.
 * Wallet.ExchangeCurrency catches both kinds of exception, which carry the currency that was to be
 * paid.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Buys an amount of one currency with another. The new balances arrive as a notification over the presence connection.</summary>
public sealed class ExchangeCurrencyRequest : ServiceBaseRequest<bool>
{
    private readonly string from;

    /// <summary>
    /// The amount counts the currency that is bought, not the one that is paid: with 50 in the
    /// wallet and 100 purchased, Wallet.ExchangeCurrency looks for at least 150 after a lost
    /// answer.
    /// </summary>
    public ExchangeCurrencyRequest(string from, string to, int purchasedAmount)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileWallet(), needsAuthorization: true)
    {
        this.from = from;
        var profileId = DataModels.Get<UserSession>().Profile?.Id;
        Request.Url = $"{BaseUrl}/v1/wallet/profiles/{profileId}/games/{GameConfig.Instance.EnvironmentConfig.GameId}/exchange";
        Request.Verb = "POST";
        Request.SetBody(JsonText.Write(new Dictionary<string, object?>
        {
            ["fromCurrency"] = from,
            ["toCurrency"] = to,
            ["purchasedAmount"] = purchasedAmount,
        }));
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;

    protected override bool GetFailureValue(HttpResponseData httpResponse)
    {
        Report.Error("Failed to exchange currency: " + httpResponse.ErrorMessage);
        // Status 402 stands for too little of the paid currency. For other failures, MayOwnItems
        // is true if no answer came, since the server may have made the exchange all the same; the
        // wallet then compares balances before it reports a failure.
        throw httpResponse.StatusCode == 402 ? new NotEnoughCurrencyException(from) : new UnknownPurchaseException(from) { MayOwnItems = !IsAnswered };
    }

    protected override bool GetDefaultValue() => throw new UnknownPurchaseException(from);
}
