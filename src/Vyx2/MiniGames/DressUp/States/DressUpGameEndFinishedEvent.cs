namespace Vyx2.MiniGames;

/// <summary>Published when the ranking closes, because the next game begins or waits for players.</summary>
public sealed class DressUpGameEndFinishedEvent : EventBase;
