namespace Zephra.Profiles;

/// <summary>Keeps the one object of each profile.</summary>
public sealed class ProfileManager
{
    private static readonly StaticState<ProfileManager> Current = new(() => new ProfileManager());

    public static ProfileManager Instance => Current.Value;
}
