using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Knows the player's country.</summary>
public sealed class CountryController : BaseController
{
    public CountryModel GetDefaultCountryModel() => CountryModel.GetDefaultCountryModel();

    /// <summary>The player's country; null if none has been chosen or detected yet.</summary>
    public CountryModel? GetCurrentCountryModel() => CurrentCountryModel.Value;

    public CountryModel GetCountryModelFromLoginName(string? loginName) =>
        CountryModel.GetCountryModelFromCultureOrRegion(LoginBase.GetRegion(loginName));
}
