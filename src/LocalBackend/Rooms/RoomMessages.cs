using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>What a room does with the messages of its players; each feature of a room adds its codes to the table.</summary>
internal static class RoomMessages
{
    private static readonly Dictionary<string, Action<Room, RoomUser, JToken?>> Handlers = new()
    {
        [RoomMessage.Leave] = (room, user, _) => room.Leave(user),
        [RoomMessage.Ping] = (_, user, ping) => user.Send(RoomMessage.Pong, ping),
    };

    /// <summary>A code that no feature has is dropped, as the game does with codes it does not know.</summary>
    public static void Handle(Room room, RoomUser user, string type, JToken? content)
    {
        if (Handlers.TryGetValue(type, out var handle))
            handle(room, user, content);
    }
}
