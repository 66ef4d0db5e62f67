namespace Vyx2.Rewards;

/// <summary>The player's pickups have been loaded.</summary>
public sealed class PickupManagerInitializedEvent : EventBase;
