namespace Vyx2.MiniGames;

/// <summary>The next game begins, or is waited for.</summary>
public sealed class DressUpGameEndFinishedEvent : EventBase;
