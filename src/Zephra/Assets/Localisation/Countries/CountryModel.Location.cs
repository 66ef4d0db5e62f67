using System.Globalization;

namespace Zephra.Assets;

public sealed partial record CountryModel
{
    private static readonly StaticState<CountryModel> Default = new(() => Countries[0]);
    private static readonly StaticState<GeoLocationData?> Location = new(() => null);

    /// <summary>For a player who has chosen no country yet.</summary>
    public static CountryModel GetDefaultCountryModel() => Default.Value;

    public static CountryModel GetCountryModelFromCultureOrRegion(string? text) => Find(text) ?? Countries[0];

    /// <summary>Takes the country where this machine is, or else one that speaks its language: German players also live in Austria.</summary>
    public static async Task SetDefaultCountryModel(CancellationToken ct = default)
    {
        var language = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
        Default.Value = Find((await FindLocation(ct))?.SuggestedCountry) ?? Countries.FirstOrDefault(country => Is(country.Culture[..2], language)) ?? Countries[0];
    }

    /// <summary>The code of the country where this machine is. Fails where nobody can say.</summary>
    public static async Task<string?> GetClientLocationFromGeo(CancellationToken ct = default) =>
        await FindLocation(ct) is { } found ? found.Location : throw new ServiceException("The country of this machine is not known");

    private static CountryModel? Find(string? text) => Countries.FirstOrDefault(country => Is(country.Culture, text) || Is(country.Region, text));

    private static bool Is(string name, string? text) => string.Equals(name, text, StringComparison.OrdinalIgnoreCase);

    /// <summary>A look-up that has succeeded is not repeated.</summary>
    private static async Task<GeoLocationData?> FindLocation(CancellationToken ct) =>
        Location.Value ??= await new GeoLocationRequest().TrySend(ct);
}
