namespace Vyx2.Rooms;

/// <summary>The item that an avatar holds, and the animation that belongs to it.</summary>
/// <param name="Colors">The colours that the item's owner has chosen, in the format of the shop.</param>
/// <param name="TimeRemaining">Seconds until the item's effect ends; -1 if there is no effect.</param>
public record struct CarriableAnimationData(
    string? CarriableName, string? CarriableInventoryId, string? Colors, CarriableAnimationType CarriableAnimationType, float TimeRemaining, bool Loop);
