namespace Zephra.Assets;

public sealed partial record CountryModel
{
    private static readonly StaticState<CountryModel> Default = new(() => Countries[0]);
    private static readonly StaticState<GeoLocationData?> Location = new(() => null);

    /// <summary>For a player who has chosen no country yet.</summary>
    public static CountryModel GetDefaultCountryModel() => Default.Value;

    public static CountryModel GetCountryModelFromCultureOrRegion(string? text) =>
        Countries.FirstOrDefault(country => Is(country.Culture, text) || Is(country.Region, text)) ?? Countries[0];

    /// <summary>Takes the country where this machine is.</summary>
    public static async Task SetDefaultCountryModel(CancellationToken ct = default)
    {
        var suggestion = (await FindLocation(ct))?.SuggestedCountry;
        Default.Value = string.IsNullOrEmpty(suggestion) ? Countries[0] : GetCountryModelFromCultureOrRegion(suggestion);
    }

    /// <summary>The code of the country where this machine is. Fails where nobody can say.</summary>
    public static async Task<string?> GetClientLocationFromGeo(CancellationToken ct = default) =>
        await FindLocation(ct) is { } found ? found.Location : throw new ServiceException("The country of this machine is not known");

    private static bool Is(string name, string? text) => string.Equals(name, text, StringComparison.OrdinalIgnoreCase);

    /// <summary>A look-up that has succeeded is not repeated.</summary>
    private static async Task<GeoLocationData?> FindLocation(CancellationToken ct) =>
        Location.Value ??= await new GeoLocationRequest().TrySend(ct);
}
