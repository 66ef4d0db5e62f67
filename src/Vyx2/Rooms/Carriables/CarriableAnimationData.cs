namespace Vyx2.Rooms;

/// <summary>What an avatar holds, and what it does with it.</summary>
/// <param name="Colors">Those of its owner, as the shop writes them.</param>
/// <param name="TimeRemaining">Seconds until an effect ends; -1 for none.</param>
public record struct CarriableAnimationData(
    string? CarriableName, string? CarriableInventoryId, string? Colors, CarriableAnimationType CarriableAnimationType, float TimeRemaining, bool Loop);
