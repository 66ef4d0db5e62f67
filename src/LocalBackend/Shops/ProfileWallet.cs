/*
 * Shows a player's balance and exchanges one currency for another, answering an exchange with the
 * new balance.
 */
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal sealed class ProfileWallet(Backend backend, Wallets wallets, WalletCheats cheats) : IService
{
    public string Id => "profilewallet";

    public void Map(Routes routes)
    {
        routes.Get("/v1/profiles/{profileId}/games/{gameId}/balance", Access.Self, Balance);
        routes.Post("/v1/wallet/profiles/{profileId}/games/{gameId}/exchange", Access.Self, Exchange);
        cheats.Map(routes);
    }

    private Reply Exchange(Call call)
    {
        var wish = call.Json<JObject>();
        var (from, to) = (wish["fromCurrency"].AsText() ?? "", wish["toCurrency"].AsText() ?? "");
        // Accepts only a JSON integer from 1 to 2147483647; 1.5, "5" or a missing amount is
        // refused.
        if (wish["purchasedAmount"] is not JValue { Value: long and > 0 and <= int.MaxValue and var amount })
            throw Refusal.BadRequest("invalidAmount");

        // The client names what it wants to receive, and the price is rounded up: at 10 received
        // for 1 paid, 25 cost 3.
        var cost = wallets.Cost(from, to, amount) ?? throw new Refusal(422, "currenciesNotExchanged");
        call.Notify(call.ProfileId, PresenceNews.BalanceChanged, Wallets.Change(call.Db, call.ProfileId, (from, -cost), (to, amount)));
        return Balance(call);
    }

    private Reply Balance(Call call) => Reply.Json(backend.SeasonCurrency.Balance(call.Db, call.ProfileId));
}
