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
        var answer = new JObject { ["Location"] = CountryOf(CultureInfo.CurrentCulture).ToLowerInvariant() };
        if (call.IsFromThisMachine)
            answer["SuggestedCountry"] = Suggest(CultureInfo.CurrentUICulture, CultureInfo.CurrentCulture);
        return Reply.Json(answer);
    });

    /// <summary>
    /// Suggests the country whose language the player reads on this machine, which may be another than where he lives. English texts tell nothing, since
    /// machines have them everywhere.
    /// </summary>
    internal static string Suggest(CultureInfo texts, CultureInfo formats) =>
        texts.TwoLetterISOLanguageName is not "en" and var language && language != formats.TwoLetterISOLanguageName && Cultures.OfRegion(Cultures.RegionOf(texts.Name)) == texts.Name
            ? CountryOf(texts)
            : CountryOf(formats);

    private static string CountryOf(CultureInfo culture) => culture.Name.Length == 5 ? culture.Name[3..] : Fallback;
}
