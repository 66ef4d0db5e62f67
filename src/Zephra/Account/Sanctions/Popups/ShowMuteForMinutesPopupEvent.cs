namespace Zephra.Account;

/// <summary>Opens the popup that tells a player how long he cannot write.</summary>
public sealed class ShowMuteForMinutesPopupEvent(int minutesRemaining) : EventBase
{
    public int MinutesRemaining { get; } = minutesRemaining;
}
