namespace Vyx2.Rooms;

/// <summary>The way into a room has passed another milestone.</summary>
public sealed class SetLoadingScreenDebugText : EventBase;
