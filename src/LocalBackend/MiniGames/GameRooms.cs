using System.Collections.Concurrent;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Rooms;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>All running games, and the sockets of their players.</summary>
internal sealed class GameRooms : IAsyncDisposable
{
    private const int LargestMessage = 16_000;

    private static readonly TimeSpan Tick = TimeSpan.FromMilliseconds(50);

    private readonly Backend backend;
    private readonly PlayerTexts texts;
    private readonly SocketIoServer server;
    private readonly Dictionary<string, GameKind> kinds;
    private readonly ConcurrentDictionary<string, GameRoom> rooms = [];
    private readonly Timer timer;

    public GameRooms(Backend backend, PlayerTexts texts, params IEnumerable<GameKind> kinds)
    {
        (this.backend, this.texts) = (backend, texts);
        this.kinds = kinds.ToDictionary(kind => kind.Type);
        server = new SocketIoServer(Open, backend.Faults, new SocketIoOptions(backend.Settings) { MaxPayload = LargestMessage });
        timer = new Timer(_ => LetTimePass());
        backend.Notifications.DropRequested += Drop;
        backend.Notifications.Expelled += Drop;
        backend.Workers.Add(this);
    }

    /// <summary>Whether somebody can see a resident in one of the town's rooms. Such a resident joins a game only if no other is free.</summary>
    public Predicate<string> IsInTown { get; set; } = _ => false;

    public bool Has(string type) => kinds.ContainsKey(type);

    /// <summary>Whether a resident takes part in a game with real players.</summary>
    public bool Seats(string residentId) => rooms.Values.Any(room => room.Residents.Contains(residentId));

    public GameRoom? Find(string id) => rooms.GetValueOrDefault(id);

    public GameRoom? RoomOf(string profileId) => rooms.Values.FirstOrDefault(room => room.Has(profileId));

    /// <inheritdoc cref="Room.Describe"/>
    public IEnumerable<string> Describe(string profileId, JObject profile) => rooms.Values.SelectMany(room => room.Describe(profileId, profile));

    /// <summary>Reserves a place for a player: in a game that the player has just left, or else in one with others, or else in a new one.</summary>
    public GameRoom Reserve(Transaction db, string type, string profileId)
    {
        var shunned = Friendships.ShunnedBy(db, profileId);
        var ofType = rooms.Values.Where(room => room.Type == type && !room.ExpectsAny(shunned)).OrderByDescending(room => room.Expects(profileId));
        if (ofType.FirstOrDefault(room => room.TryReserve(profileId)) is { } found)
            return found;

        var guests = backend.Residents.NeighboursOf(db, profileId).Select(resident => new GameGuest(resident, RoomProfile.Read(db, resident.ProfileId, backend)));
        var opened = new GameRoom(Guid.NewGuid().ToString("N"), kinds[type], [.. guests], backend, isElsewhere: id => IsInTown(id) || Seats(id), Friendships.FriendsOf(db, profileId));
        opened.TryReserve(profileId);
        lock (timer)
        {
            rooms[opened.Id] = opened;
            timer.Change(Tick, Tick);
        }

        return opened;
    }

    public async ValueTask DisposeAsync()
    {
        await timer.DisposeAsync();
        foreach (var room in rooms.Values)
            await room.End();
    }

    /// <summary>Ends the common game of a player and somebody whom he has just blocked.</summary>
    public void Separate(string blocker, string blocked)
    {
        foreach (var room in rooms.Values)
            room.Separate(blocker, blocked);
    }

    /// <summary>Handles socket connections, whose addresses end in "/{roomId}/socket.io".</summary>
    public Task Serve(HttpContext context) => server.Handle(context);

    private void Drop(string profileId)
    {
        foreach (var room in rooms.Values)
            room.Drop(profileId);
    }

    private void LetTimePass()
    {
        foreach (var room in rooms.Values)
        {
            try
            {
                if (room.TryClose())
                    rooms.TryRemove(room.Id, out _);
                else
                    room.LetTimePass();
            }
            catch (Exception e)
            {
                backend.Faults.Report($"The game {room.Type}", e);
            }
        }

        lock (timer)
        {
            if (rooms.IsEmpty)
                timer.Change(Timeout.Infinite, Timeout.Infinite);
        }
    }

    private GameSession Open(SocketIoSocket socket) => new(backend, texts, Find((string?)socket.Request.RouteValues["roomId"] ?? ""), socket);
}
