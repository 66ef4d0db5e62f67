namespace Vyx2.MiniGames;

/// <summary>The player wants to begin with nothing on.</summary>
public sealed class DressUpUnequipAllEvent : EventBase;
