namespace LocalBackend.Account;

/// <summary>Which language a region speaks to begin with.</summary>
internal static class Cultures
{
    public static string OfRegion(string region) => region switch
    {
        "NL" => "nl-NL",
        "DK" => "da-DK",
        "FR" => "fr-FR",
        "PL" => "pl-PL",
        "SE" => "sv-SE",
        "NO" => "nb-NO",
        "FI" => "fi-FI",
        "TR" => "tr-TR",
        "ES" => "es-ES",
        "DE" => "de-DE",
        _ => "en-" + region,
    };

    public static string RegionOf(string? culture) =>
        culture?.Split('-') is [_, { Length: 2 } region] ? region.ToUpperInvariant() : "US";
}
