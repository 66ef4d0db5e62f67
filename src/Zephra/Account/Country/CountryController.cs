using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Knows the player's country.</summary>
public sealed class CountryController : BaseController
{
    public CountryModel GetDefaultCountryModel() => CountryModel.GetDefaultCountryModel();

    /// <summary>Null before a country has been chosen or found.</summary>
    public CountryModel? GetCurrentCountryModel() => CurrentCountryModel.Value;

    public CountryModel GetCountryModelFromLoginName(string? loginName) =>
        CountryModel.GetCountryModelFromCultureOrRegion(LoginBase.GetRegion(loginName));
}
