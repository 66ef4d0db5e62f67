namespace Vyx2.MiniGames;

/// <summary>Published when the player wants to buy a new selection of garments.</summary>
public sealed class DressUpRefreshWardrobe : EventBase;
