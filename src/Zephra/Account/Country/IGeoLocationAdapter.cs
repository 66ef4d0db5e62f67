namespace Zephra.Account;

public interface IGeoLocationAdapter
{
    /// <summary>The code of the country where this machine is.</summary>
    Task<string?> GetGeoCountry(CancellationToken token);
}
