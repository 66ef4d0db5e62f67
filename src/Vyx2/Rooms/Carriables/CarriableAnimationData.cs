namespace Vyx2.Rooms;

/// <summary>What an avatar holds, and what it does with it.</summary>
/// <param name="TimeRemaining">Seconds until an effect ends; -1 for none.</param>
public record struct CarriableAnimationData(
    string? CarriableName, string? CarriableInventoryId, CarriableAnimationType CarriableAnimationType, float TimeRemaining, bool Loop);
