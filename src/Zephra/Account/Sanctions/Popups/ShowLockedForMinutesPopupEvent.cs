namespace Zephra.Account;

/// <summary>Opens the popup that tells a player how long his account is locked.</summary>
public sealed class ShowLockedForMinutesPopupEvent(int minutesRemaining) : EventBase
{
    public int MinutesRemaining { get; } = minutesRemaining;
}
