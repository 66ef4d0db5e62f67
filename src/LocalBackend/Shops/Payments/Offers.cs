/*
 * Answers two requests for lists of offers, one for a player's packages and one for gifts. Both
 * take the current offers from OfferBook and turn each into the JSON that clients expect, with
 * prices, bundled items and store product ids. Nothing is ordered here.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Lists the offers that players can buy for play money.</summary>
internal sealed class Offers(Backend backend, OfferBook book) : IService
{
    private const string Path = "/v2/payment-offer/{country}/{application}/{platform}";

    public string Id => "offers";

    public void Map(Routes routes)
    {
        // Only welcome offers are hidden from players who cannot buy them. Others stay in the
        // list, even VIP offers for players who are no VIPs, and are refused when an order is
        // attempted.
        routes.Get(Path + "/{profileId}/NotSet", Access.Self, call =>
            List(book.Packages.Where(offer => !offer.IsWelcome || book.Objection(call.Db, offer, call.ProfileId) is null)));
        routes.Get(Path + "/GiftCertificate/GiftCertificate", Access.Anyone, _ => List(book.Gifts));
    }

    /// <summary>
    /// The amount is in hundredths: 4.99 becomes 499 and is formatted as "4.99 play money". The
    /// cast cuts off any further decimals.
    /// </summary>
    private static JObject Cost(decimal price) => new() { ["Amount"] = (int)(price * 100), ["Currency"] = Offer.Currency, ["Formatted"] = Offer.Format(price) };

    private Reply List(IEnumerable<Offer> offers) => Reply.Json(new JObject { ["Offers"] = new JArray(offers.Select(ToJson)) });

    private JObject ToJson(Offer offer)
    {
        var now = backend.Clock.Now.UtcDateTime;
        // The items are not filtered by gender, since the choice is made only with the order.
        var bundle = offer.Bundle(offer.Items);
        if (offer.Items is [var first, ..])
        {
            // All items belong to the same campaign. The member "Expires" is left out, or clients would count down to its end.
            bundle.Insert(0, OfferItem.Bundled("campaignInfo", new JObject { ["CampaignName"] = first.CampaignName }));
        }

        // The expiration time is counted from the request, so it moves on with each call. Cost and
        // StandardCost differ only if a sale lowers the price.
        return new JObject
        {
            ["Id"] = offer.Id,
            ["GameProductId"] = offer.Id,
            ["AutoRenewableSubscription"] = offer.Renews,
            ["VipRestricted"] = offer.Vip,
            ["ExpirationTime"] = now.AddDays(30),
            ["Cost"] = Cost(offer.Cost),
            ["StandardCost"] = Cost(offer.Price),
            ["PricingStrategyName"] = offer.Sale is null ? null : "Sale",
            ["PspProductIds"] = new JArray(new JObject { ["Id"] = offer.ProductId, ["IdSale"] = offer.Sale is null ? null : offer.ProductId + "-sale" }),
            ["Content"] = new JObject { ["Id"] = offer.Id, ["Name"] = offer.Name, ["Type"] = offer.Type, ["BundledItems"] = bundle },
        };
    }
}
