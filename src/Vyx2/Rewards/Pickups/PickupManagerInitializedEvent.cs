namespace Vyx2.Rewards;

/// <summary>It is known which pickups the player has left.</summary>
public sealed class PickupManagerInitializedEvent : EventBase;
