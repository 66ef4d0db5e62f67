using System.Globalization;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Tells clients in which country they are. All of them get the country of this machine's settings.</summary>
internal sealed class GeoIp : IService
{
    private const string Fallback = "US";

    public string Id => "geoip";

    public void Map(Routes routes) => routes.Get("/country", Access.Anyone, _ =>
    {
        var culture = CultureInfo.CurrentCulture.Name;
        var country = culture.Length == 5 ? culture[3..] : Fallback;
        return Reply.Json(new JObject { ["Location"] = country.ToLowerInvariant(), ["SuggestedCountry"] = country });
    });
}
