namespace Zephra.SignIn;

/// <summary>What a login screen already knows of the player in front of it.</summary>
public static class TheProfileTemplate
{
    private static readonly StaticState<ProfileTemplate> Current = new(() => new ProfileTemplate());

    public static ProfileTemplate ProfileTemplate => Current.Value;
}

public sealed class ProfileTemplate
{
    public string? LoginName { get; set; }

    public string? Password { get; set; }

    public CountryModel? CountryModel { get; set; }
}
