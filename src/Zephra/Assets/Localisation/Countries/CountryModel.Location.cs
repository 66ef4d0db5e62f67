using System.Globalization;

namespace Zephra.Assets;

public sealed partial record CountryModel
{
    private static readonly StaticState<CountryModel> Default = new(() => Countries[0]);
    private static readonly StaticState<GeoLocationData?> Location = new(() => null);

    /// <summary>The country of a player who has not chosen one yet.</summary>
    public static CountryModel GetDefaultCountryModel() => Default.Value;

    public static CountryModel GetCountryModelFromCultureOrRegion(string? text) => Find(text) ?? Countries[0];

    /// <summary>
    /// Takes the country where this machine is. If players cannot belong to it, takes one with the system's language, such as Germany
    /// in Austria.
    /// </summary>
    public static async Task SetDefaultCountryModel(CancellationToken ct = default)
    {
        var language = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
        Default.Value = Find((await FindLocation(ct))?.SuggestedCountry) ?? Countries.FirstOrDefault(country => Is(country.Culture[..2], language)) ?? Countries[0];
    }

    /// <summary>Gives the code of the country where this machine is. Throws if it is not known.</summary>
    public static async Task<string?> GetClientLocationFromGeo(CancellationToken ct = default) =>
        await FindLocation(ct) is { } found ? found.Location : throw new ServiceException("The country of this machine is not known");

    private static CountryModel? Find(string? text) => Countries.FirstOrDefault(country => Is(country.Culture, text) || Is(country.Region, text));

    private static bool Is(string name, string? text) => string.Equals(name, text, StringComparison.OrdinalIgnoreCase);

    /// <summary>Asks the backend where this machine is, until it has answered once.</summary>
    private static async Task<GeoLocationData?> FindLocation(CancellationToken ct) =>
        Location.Value ??= await new GeoLocationRequest().TrySend(ct);
}
