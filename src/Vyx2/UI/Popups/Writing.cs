using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Tells whether the player is typing, so that unrequested popups can wait until he has finished.</summary>
public static class Writing
{
    /// <summary>Seconds without a keystroke after which the player no longer counts as typing.</summary>
    private const double Pause = 6;

    public static bool IsGoingOn =>
        RootUIContainer.ActiveInputField?.Get<ZepInputField>() is { IsFocused: true } input && App.Clock.RealTime - input.TypedAt < Pause;
}
