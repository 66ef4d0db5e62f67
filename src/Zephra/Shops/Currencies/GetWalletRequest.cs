/*
 * Loads a profile's balances for the current game and writes them straight into the shared Wallet,
 * so the result only tells that this was done.
 */
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Fetches all balances into the <see cref="Wallet"/>.</summary>
public sealed class GetWalletRequest : ServiceBaseRequest<bool>
{
    public GetWalletRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileWallet(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/games/{GameConfig.Instance.EnvironmentConfig.GameId}/balance";

    protected override bool GetSuccessValue(HttpResponseData response)
    {
        // This check stands before Clear, so an answer without the list leaves the old balances in
        // place. Wallet.ReadAnew catches the exception.
        if (!JsonText.ReadObject(((HttpResponseDataText)response).Text).TryGetDictList("available", out var balances))
            throw new InvalidDataException("The answer has no balances");

        var wallet = DataModels.Get<Wallet>();
        wallet.Clear();
        // Counts are rounded to whole numbers, with halves going to the even one: 2.5 becomes 2
        // and 3.5 becomes 4.
        foreach (var balance in balances)
            wallet.SetAmount(balance.GetString("currency") ?? "", Convert.ToInt32(balance.GetDecimal("count")));
        return true;
    }
}
