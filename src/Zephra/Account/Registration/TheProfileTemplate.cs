namespace Zephra.Account;

/// <summary>Holds what the login screens know about the player who is about to sign in.</summary>
public static class TheProfileTemplate
{
    private static readonly StaticState<ProfileTemplate> Current = new(() => new ProfileTemplate());

    public static ProfileTemplate ProfileTemplate => Current.Value;
}
