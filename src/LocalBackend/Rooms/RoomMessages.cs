using LocalBackend.Core;

namespace LocalBackend.Rooms;

/// <summary>Finds the handler for each message of a player. The room's features add the handlers.</summary>
internal sealed class RoomMessages
{
    /// <summary>Messages that a client sends by itself. They do not prove that its player is active.</summary>
    private static readonly HashSet<string> Automatic =
        [RoomMessage.Ping, RoomMessage.UpdatePosition, RoomMessage.PetDestination, RoomMessage.PetPosition, RoomMessage.PetDirection, RoomMessage.PetAnimation];

    private readonly Database database;
    private readonly Dictionary<string, Action<RoomCall>> handlers = [];

    public RoomMessages(Database database, IEnumerable<IRoomFeature> features)
    {
        this.database = database;
        On(RoomMessage.Leave, call => call.Room.Leave(call.User));
        On(RoomMessage.Ping, call => call.Answer(RoomMessage.Pong, call.Content));
        foreach (var feature in features)
            feature.Map(this);
    }

    /// <summary>Adds a handler that has the room to itself. It must not use the database.</summary>
    public void On(string type, Action<RoomCall> handle) => Add(type, call => call.Room.Run(call.User, () => handle(call)));

    /// <summary>Adds a handler in two steps: the first reads from the database while the room goes on, the second has the room to itself.</summary>
    public void On<T>(string type, Func<Transaction, RoomCall, T> read, Action<RoomCall, T> handle) => Add(type, call =>
    {
        var found = database.Run(db => read(db, call));
        call.Room.Run(call.User, () => handle(call, found));
    });

    /// <summary>Adds a handler for something that concerns only the player. The room does not wait for it.</summary>
    public void OnAside(string type, Action<RoomCall> handle) => Add(type, handle);

    /// <summary>Handles a message. Messages with an unknown name are ignored, as the game does.</summary>
    public void Handle(string type, RoomCall call)
    {
        if (!call.Room.Has(call.User))
            return;

        if (!Automatic.Contains(type))
            call.Room.Run(call.User, () => call.User.Idleness.End(call.Room.TimeOfPlayers));
        try
        {
            handlers.GetValueOrDefault(type)?.Invoke(call);
        }
        catch (MalformedMessage)
        {
            // The message is malformed and is ignored, so it cannot disturb the other players.
        }
    }

    private void Add(string type, Action<RoomCall> handler) => handlers[type] = handlers.GetValueOrDefault(type) + handler;
}
