/*
 * Serves two lists of offers from seed files; the country, application and platform in the path do
 * not change the answer.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>What can be bought with real money.</summary>
internal sealed class Offers(Backend backend) : IService
{
    private const string Path = "/v2/payment-offer/{country}/{application}/{platform}";

    public string Id => "offers";

    public void Map(Routes routes)
    {
        routes.Get(Path + "/{profileId}/NotSet", Access.Self, _ => All("seed/offers.json"));
        routes.Get(Path + "/GiftCertificate/GiftCertificate", Access.Anyone, _ => All("seed/gift-offers.json"));
    }

    /// <summary>
    /// Wraps the file's content, with an empty array as the fallback, under the name Offers.
    /// </summary>
    private Reply All(string file) => Reply.Json(new JObject { ["Offers"] = backend.Content.Json(file, new JArray()) });
}
