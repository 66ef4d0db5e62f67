namespace Zephra.Account;

public sealed class ProfileTemplate
{
    public string? LoginName { get; set; }

    public string? Password { get; set; }

    public CountryModel? CountryModel { get; set; }
}
