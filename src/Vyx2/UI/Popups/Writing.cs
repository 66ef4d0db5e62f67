using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Tells whether the player is typing, so that unrequested popups can wait until he has finished.</summary>
public static class Writing
{
    /// <summary>Seconds without a keystroke after which the player no longer counts as typing.</summary>
    private const double Pause = 6;

    /// <summary>Whether the player is typing. He still is just after he has sent a line, because he may go on with the next one.</summary>
    public static bool IsGoingOn => Field is not null;

    /// <summary>Whether the player is in the middle of a text. He no longer is when he has sent it, because the field is empty then.</summary>
    public static bool IsUnfinished => Field is { Text.Length: > 0 };

    private static ZepInputField? Field =>
        RootUIContainer.ActiveInputField?.Get<ZepInputField>() is { IsFocused: true } input && App.Clock.RealTime - input.TypedAt < Pause ? input : null;
}
