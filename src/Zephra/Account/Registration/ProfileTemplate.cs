using Zephra.Assets;

namespace Zephra.Account;

/// <summary>A player's name, password and country as far as they are known before he has signed in.</summary>
public sealed class ProfileTemplate
{
    public string? LoginName { get; set; }

    public string? Password { get; set; }

    public CountryModel CountryModel { get; set; } = CountryModel.GetDefaultCountryModel();

    public string Culture => CountryModel.Culture;
}
