using LocalBackend.Core;

namespace LocalBackend.Rooms;

/// <summary>What rooms do with the messages of their players; each feature adds its codes.</summary>
internal sealed class RoomMessages
{
    /// <summary>What a client sends without its player doing anything.</summary>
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

    /// <summary>The handler has the room to itself, and must not ask the database.</summary>
    public void On(string type, Action<RoomCall> handle) => Add(type, call => call.Room.Run(call.User, () => handle(call)));

    /// <summary>Works with the database first, while the room goes on, and then hands the result to the handler.</summary>
    public void On<T>(string type, Func<Transaction, RoomCall, T> read, Action<RoomCall, T> handle) => Add(type, call =>
    {
        var found = database.Run(db => read(db, call));
        call.Room.Run(call.User, () => handle(call, found));
    });

    /// <summary>For what concerns the player and not the room, which does not wait for it.</summary>
    public void OnAside(string type, Action<RoomCall> handle) => Add(type, handle);

    /// <summary>A code that no feature has is dropped, as the game does with codes it does not know.</summary>
    public void Handle(string type, RoomCall call)
    {
        if (!call.Room.Has(call.User))
            return;

        if (!Automatic.Contains(type))
            call.Room.Run(call.User, () => call.User.Idleness.End(call.Now));
        try
        {
            handlers.GetValueOrDefault(type)?.Invoke(call);
        }
        catch (MalformedMessage)
        {
            // Nobody else hears of it, which is all that matters.
        }
    }

    private void Add(string type, Action<RoomCall> handler) => handlers[type] = handlers.GetValueOrDefault(type) + handler;
}
