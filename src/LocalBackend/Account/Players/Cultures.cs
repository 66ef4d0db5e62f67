/*
 * Maps each country on offer to one culture, and splits culture names into language and country.
 */
namespace LocalBackend.Account;

/// <summary>The countries that players can choose, each with its default language.</summary>
internal static class Cultures
{
    /// <summary>
    /// One culture per country: adding "fr-CA" beside "en-CA" would throw when the class is first
    /// used.
    /// </summary>
    private static readonly Dictionary<string, string> Offered = new[]
    {
        "en-US", "en-CA", "en-GB", "nl-NL", "en-IE", "da-DK", "fr-FR", "pl-PL", "sv-SE", "nb-NO", "fi-FI", "tr-TR", "es-ES", "de-DE", "en-AU", "en-NZ",
    }.ToDictionary(RegionOf);

    public static IEnumerable<string> Regions => Offered.Keys;

    public static bool IsOffered(string region) => Offered.ContainsKey(region);

    public static string OfRegion(string region) => Offered.GetValueOrDefault(region, "en-" + region);

    public static string LanguageOf(string culture) => culture.Split('-')[0];

    /// <summary>
    /// "da-DK" gives "DK"; null, "de" and "zh-Hans-CN" give "US".
    /// </summary>
    public static string RegionOf(string? culture) =>
        culture?.Split('-') is [_, { Length: 2 } region] ? region.ToUpperInvariant() : "US";
}
