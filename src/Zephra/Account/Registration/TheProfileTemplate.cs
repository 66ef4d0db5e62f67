namespace Zephra.Account;

/// <summary>What a login screen already knows of the player in front of it.</summary>
public static class TheProfileTemplate
{
    private static readonly StaticState<ProfileTemplate> Current = new(() => new ProfileTemplate());

    public static ProfileTemplate ProfileTemplate => Current.Value;
}
