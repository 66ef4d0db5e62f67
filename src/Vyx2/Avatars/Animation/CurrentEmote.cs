namespace Vyx2.Avatars;

/// <summary>The emote that the player's avatar is playing; empty while there is none.</summary>
public static class CurrentEmote
{
    private static readonly StaticState<string> Playing = new(() => "");

    public static string Value
    {
        get => Playing.Value;
        set => Playing.Value = value;
    }
}
