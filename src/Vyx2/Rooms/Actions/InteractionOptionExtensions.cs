namespace Vyx2.Rooms;

public static class InteractionOptionExtensions
{
    /// <summary>All actions of all options, in order. Skips null entries, which files of other players may contain.</summary>
    public static IEnumerable<RoomAction> AllActions(this IEnumerable<InteractionOption?>? options) =>
        options?.SelectMany(option => option?.Actions ?? []).OfType<RoomAction>() ?? [];
}
