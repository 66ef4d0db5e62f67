namespace Zephra.Account;

/// <summary>
/// What the signed-in player may do has changed, or the line that explains it: he has registered, his parents have answered, a mute has begun or ended.
/// Screens that show an answer of <see cref="AccountGate"/> ask it again.
/// </summary>
public sealed class StandingEvent : EventBase;
