namespace Vyx2.MiniGames;

/// <summary>Published when the player wants to take off all his clothes.</summary>
public sealed class DressUpUnequipAllEvent : EventBase;
