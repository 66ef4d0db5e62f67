/*
 * Parses the JSON variant of a reward or bundled item into its offer data, and asks the payments
 * controller whether there is any sale.
 */
using Newtonsoft.Json;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class VYX2VIPHandler
{
    /// <exception cref="JsonException">The text is not a JSON object.</exception>
    public static VYX2VIPOffers GetVariantData(string? variant) =>
        JsonConvert.DeserializeObject<VYX2VIPOffers>(variant ?? "") ?? throw new JsonException("A reward has no variant.");

    public static bool OfferIsOnSale() => ServiceLocator.GetInstance<IPaymentsController>().PaymentSale.HasAnySale;
}
