using System.Globalization;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Tells clients in which country they are, by the settings of this machine. These say nothing about players on other machines, so only games on
/// this one are given a country to suggest. All others choose by their own language.
/// </summary>
internal sealed class GeoIp : IService
{
    private const string Fallback = "US";

    public string Id => "geoip";

    public void Map(Routes routes) => routes.Get("/country", Access.Anyone, call =>
    {
        var culture = CultureInfo.CurrentCulture.Name;
        var country = culture.Length == 5 ? culture[3..] : Fallback;
        var answer = new JObject { ["Location"] = country.ToLowerInvariant() };
        if (call.IsFromThisMachine)
            answer["SuggestedCountry"] = country;
        return Reply.Json(answer);
    });
}
