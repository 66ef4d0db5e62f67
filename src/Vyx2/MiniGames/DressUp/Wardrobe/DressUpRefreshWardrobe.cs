namespace Vyx2.MiniGames;

/// <summary>The player wants to buy another selection of garments.</summary>
public sealed class DressUpRefreshWardrobe : EventBase;
