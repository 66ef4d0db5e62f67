using Zephra.Net;

namespace Zephra.Assets;

/// <summary>A country that players can belong to.</summary>
/// <param name="Region">Two capital letters, which also begin the player's login name.</param>
/// <param name="Culture">Decides language, numbers and dates.</param>
/// <param name="Graphics">The asset key of the flag.</param>
/// <param name="CountryLocale">The text key of the country's name.</param>
public sealed partial record CountryModel(
    string Region,
    string Culture,
    string Graphics,
    string Domain,
    string HelpDomain = CountryModel.DefaultHelpDomain,
    DiscoveryRegion DiscoveryRegion = DiscoveryRegion.EU,
    string CountryLocale = "",
    bool Enabled = true)
{
    public const string DefaultHelpDomain = "en-us";

    /// <summary>All countries. The first is used if a player's country is not known.</summary>
    public static IReadOnlyList<CountryModel> Countries { get; } =
    [
        new("US", "en-US", "flag_small_us_hd", "COM", "en-us", DiscoveryRegion.US, "VYX2_COUNTRY_US"),
        new("CA", "en-CA", "flag_small_ca_hd", "CA", "en-ca", DiscoveryRegion.US, "VYX2_COUNTRY_CA"),
        new("GB", "en-GB", "flag_small_gb_hd", "UK", "en-gb", DiscoveryRegion.EU, "VYX2_COUNTRY_UK"),
        new("NL", "nl-NL", "flag_small_nl_hd", "NL", "nl", DiscoveryRegion.EU, "VYX2_COUNTRY_NL"),
        new("IE", "en-IE", "flag_small_ei_hd", "IE", "en-ie", DiscoveryRegion.EU, "VYX2_COUNTRY_IR"),
        new("DK", "da-DK", "flag_small_dk_hd", "DK", "da", DiscoveryRegion.EU, "VYX2_COUNTRY_DK"),
        new("FR", "fr-FR", "flag_small_fr_hd", "FR", "fr", DiscoveryRegion.EU, "VYX2_COUNTRY_FR"),
        new("PL", "pl-PL", "flag_small_pl_hd", "PL", "pl", DiscoveryRegion.EU, "VYX2_COUNTRY_PL"),
        new("SE", "sv-SE", "flag_small_se_hd", "SE", "sv", DiscoveryRegion.EU, "VYX2_COUNTRY_SE"),
        new("NO", "nb-NO", "flag_small_no_hd", "NO", "no", DiscoveryRegion.EU, "VYX2_COUNTRY_NO"),
        new("FI", "fi-FI", "flag_small_fi_hd", "FI", "fi", DiscoveryRegion.EU, "VYX2_COUNTRY_FI"),
        new("TR", "tr-TR", "flag_small_tr_hd", "TR", "tr", DiscoveryRegion.EU, "VYX2_COUNTRY_TR"),
        new("ES", "es-ES", "flag_small_es_hd", "ES", "es", DiscoveryRegion.EU, "VYX2_COUNTRY_ES"),
        new("DE", "de-DE", "flag_small_de_hd", "DE", "de", DiscoveryRegion.EU, "VYX2_COUNTRY_DE"),
        new("AU", "en-AU", "flag_small_au_hd", "AU", "en-au", DiscoveryRegion.US, "VYX2_COUNTRY_AU"),
        new("NZ", "en-NZ", "flag_small_nz_hd", "NZ", "en-nz", DiscoveryRegion.US, "VYX2_COUNTRY_NZ"),
    ];
}
