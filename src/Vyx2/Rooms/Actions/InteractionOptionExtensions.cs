namespace Vyx2.Rooms;

public static class InteractionOptionExtensions
{
    /// <summary>In their order. A file of another player may have gaps anywhere; they are left out.</summary>
    public static IEnumerable<RoomAction> AllActions(this IEnumerable<InteractionOption?>? options) =>
        options?.SelectMany(option => option?.Actions ?? []).OfType<RoomAction>() ?? [];
}
