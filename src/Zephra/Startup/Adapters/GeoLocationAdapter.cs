/*
 * Passes the country lookup on to CountryModel with the caller's token.
 */
using Zephra.SignIn;

namespace Zephra.Startup;

public sealed class GeoLocationAdapter : IGeoLocationAdapter
{
    public Task<string?> GetGeoCountry(CancellationToken token) => CountryModel.GetClientLocationFromGeo(token);
}
