using Zephra.Social;

namespace Vyx2.Creations;

/// <summary>Holds the profile of the player whose home is shown.</summary>
public static class CurrentMyHomeProfile
{
    private static readonly StaticState<Profile?> Current = new(() => null);

    public static Profile? Value
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
