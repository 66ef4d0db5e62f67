using Zephra.Assets;

namespace Zephra.Account;

/// <summary>What is known of a player before he is signed in.</summary>
public sealed class ProfileTemplate
{
    public string? LoginName { get; set; }

    public string? Password { get; set; }

    public CountryModel CountryModel { get; set; } = CountryModel.GetDefaultCountryModel();

    public string Culture => CountryModel.Culture;
}
