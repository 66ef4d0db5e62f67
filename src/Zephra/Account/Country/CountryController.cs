namespace Zephra.Account;

/// <summary>Knows the player's country.</summary>
public sealed class CountryController : BaseController
{
    /// <summary>Null before a country has been chosen or found.</summary>
    public CountryModel? GetCurrentCountryModel() => Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>();
}
