using Zephra.UI;

namespace Vyx2.UI;

/// <summary>Keeps popups that nobody has asked for from opening under the fingers of a player who writes.</summary>
public static class Writing
{
    /// <summary>Seconds without a key after which the player is only thinking.</summary>
    private const double Pause = 6;

    public static bool IsGoingOn =>
        RootUIContainer.ActiveInputField?.Get<ZepInputField>() is { IsFocused: true } input && App.Clock.RealTime - input.TypedAt < Pause;
}
