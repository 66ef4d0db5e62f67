namespace Zephra.Account;

/// <summary>Asks for the popup that tells a player for how long he cannot write.</summary>
public sealed class ShowMuteForMinutesPopupEvent(int minutesRemaining) : EventBase
{
    public int MinutesRemaining { get; } = minutesRemaining;
}
