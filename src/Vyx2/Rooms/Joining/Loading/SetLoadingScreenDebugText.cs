namespace Vyx2.Rooms;

/// <summary>Reports that joining a room has reached its next step.</summary>
public sealed class SetLoadingScreenDebugText : EventBase;
