namespace Zephra.Account;

/// <summary>Asks for the popup that tells a player for how long his account is locked.</summary>
public sealed class ShowLockedForMinutesPopupEvent(int minutesRemaining) : EventBase
{
    public int MinutesRemaining { get; } = minutesRemaining;
}
