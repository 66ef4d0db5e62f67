/*
 * Passes the request on to the static lookup in CountryModel.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class GeoLocationAdapter : IGeoLocationAdapter
{
    public Task<string?> GetGeoCountry(CancellationToken token) => CountryModel.GetClientLocationFromGeo(token);
}
