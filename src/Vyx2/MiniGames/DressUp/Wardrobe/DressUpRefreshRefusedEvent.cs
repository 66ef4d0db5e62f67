namespace Vyx2.MiniGames;

/// <summary>The player has not got another selection, and may try again.</summary>
public sealed class DressUpRefreshRefusedEvent : EventBase;
