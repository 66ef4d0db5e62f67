namespace Vyx2.MiniGames;

/// <summary>Published when the server has refused to offer other garments. The player can try again.</summary>
public sealed class DressUpRefreshRefusedEvent : EventBase;
