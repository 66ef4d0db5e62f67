/*
 * Serves the requests for a place in a room or game, the invitations of friends, and the sockets
 * behind both. A reservation checks that the player may enter, holds a place and answers with an
 * address; the client then connects there, and Open joins the socket to the room. Chat rooms live
 * only in memory, in one dictionary, while GameRooms keeps the games. Notifications about players
 * reach the open rooms through handlers that the constructor registers.
 */
using System.Collections.Concurrent;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.MiniGames;
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Finds or opens a room for a player, reserves a place in it, and handles the connections to rooms.</summary>
internal sealed class MatchMaker : IService
{
    private const string ChatRoom = "chatroom";
    private const int LargestMessage = 16_000;

    /// <summary>Most bytes that wait for a player whose line stands still. That is a quarter of a minute in a room where everybody runs about.</summary>
    private const int LargestBacklog = 300_000;
    private const int MostInvited = 200;

    private readonly Backend backend;
    private readonly GameRooms games;
    private readonly CreationTexts titles;
    private readonly SocketIoServer server;
    private readonly RoomMessages messages;
    /// <summary>
    /// Levels that only members may enter, read once at the start. If the seed file has no such
    /// list, no level is closed.
    /// </summary>
    private readonly HashSet<string?> membersOnly;
    /// <summary>
    /// The open chat rooms by id. Requests, sockets and notifications can use it at the same time,
    /// so it is concurrent.
    /// </summary>
    private readonly ConcurrentDictionary<string, Room> rooms = [];

    public MatchMaker(Backend backend, GameRooms games, CreationTexts titles, params IEnumerable<IRoomFeature> features)
    {
        this.backend = backend;
        this.games = games;
        this.titles = titles;
        server = new SocketIoServer(Open, backend.Faults, new SocketIoOptions(backend.Settings) { MaxPayload = LargestMessage, MaxWaitingBytes = LargestBacklog });
        messages = new RoomMessages(backend.Database, features);
        membersOnly = [.. backend.Content.Json("seed/rooms.json", new JObject())["membersOnly"]?.Values<string>() ?? []];
        // Lets the games ask whether somebody is shown in a chat room without knowing this class.
        games.IsInTown = id => rooms.Values.Any(room => room.Shows(id));
        backend.Notifications.DropRequested += Drop;
        backend.Notifications.Expelled += Drop;
        backend.Notifications.Left += Leave;
        backend.Notifications.Separated += Separate;
        backend.Notifications.Changed += TellOfNewProfile;
        backend.Notifications.Greeted += ShowGreeting;
    }

    /// <summary>
    /// The id is also part of the address that Hand gives to clients.
    /// </summary>
    public string Id => "matchmaker";

    public void Map(Routes routes)
    {
        // Reserve takes the kind of room from the body of the request and Invite from where the
        // player is, not from the gameId in the path.
        routes.Post("/v1/games/{gameId}/reservations", Access.Player, Reserve);
        routes.Post("/v1/games/{gameId}/invite", Access.Player, Invite);
        // These paths must fit the addresses that Hand builds with "rooms" and "games", and Open
        // reads the roomId by this name.
        routes.Raw("/rooms/{roomId}/socket.io", server.Handle);
        routes.Raw("/games/{roomId}/socket.io", games.Serve);
    }

    private void Drop(string profileId)
    {
        foreach (var room in rooms.Values)
            room.Drop(profileId);
    }

    private void Leave(string profileId)
    {
        foreach (var room in rooms.Values)
            room.Leave(profileId);
    }

    private void ShowGreeting(string senderId, string receiverId, string type)
    {
        // The allowance is taken once for a greeting, before the loop, however many rooms are
        // open.
        if (!backend.Allowances.TryTake(senderId, Deed.Greet))
            return;

        foreach (var room in rooms.Values)
            room.ShowGreeting(senderId, receiverId, type);
    }

    private void TellOfNewProfile(string profileId, IEnumerable<string> acquaintances)
    {
        var profile = backend.Database.Run(db => RoomProfile.Read(db, profileId, backend));
        // Describe gives the new profile to a room and returns the players to tell. Union drops
        // duplicates, so an acquaintance in the same room is told once, and ToList finishes all
        // rooms before the first notice goes out.
        foreach (var player in rooms.Values.SelectMany(room => room.Describe(profileId, profile)).Union(games.Describe(profileId, profile)).Union(acquaintances).ToList())
            backend.Notifications.Send(player, PresenceNews.ProfileUpdated, new JObject { ["profileId"] = profileId });
    }

    /// <summary>
    /// Removes a player from a home that is closed to that player after a block or the end of a
    /// friendship. The home stays closed for later visits.
    /// </summary>
    private void Separate(string one, string other)
    {
        // Either of the two may be the visitor, so both are checked in each open home. The
        // database decides and not the event: whoever may still enter stays.
        foreach (var home in rooms.Values.Where(room => room.Place.IsCreation))
        {
            foreach (var player in (string[])[one, other])
            {
                if (!backend.Database.Run(db => IsOpenTo(db, player, home.Place.Level)))
                    home.Expel(player);
            }
        }

        games.Separate(one, other);
    }

    private Reply Reserve(Call call)
    {
        var request = call.Json<JObject>();
        // A missing type or instance becomes empty text, so such a request gets an ordinary
        // refusal.
        var (type, instance) = (request["roomType"].AsText() ?? "", request["roomInstanceId"].AsText() ?? "");
        var isGame = games.Has(type);
        if (!isGame && type != ChatRoom)
            return Refuse(404, "failedToFindRoom", "There are no rooms of this type.");

        // The cases for games come first, so the later ones see only chat rooms. A search whose
        // parameters name no place falls through to the last case and gets status 400.
        return request["joinType"].AsText() switch
        {
            "FindRoomByType" when isGame => Hand(call, games.Reserve(call.Db, type, call.Player.ProfileId)),
            "FindRoomByType" when RoomPlace.Read(request["parameters"] as JObject) is { } place => ReserveAny(call, place),
            "JoinInstance" when isGame => ReserveGame(call, instance),
            "JoinInstance" => ReserveInstance(call, instance),
            _ => Refuse(400, "failedToParseParameters", "The kind of room is not clear."),
        };
    }

    private Reply ReserveGame(Call call, string roomId)
    {
        if (games.Find(roomId) is not { } game)
            return RefuseUnknown();
        // Blocks are checked before TryReserve, so a refused player holds no place.
        if (IsShutOut(call.Db, game, call.Player.ProfileId))
            return Refuse(403, "shutOut", "Somebody there and the player have blocked each other.");
        return game.TryReserve(call.Player.ProfileId) ? Hand(call, game) : RefuseFull();
    }

    private Reply ReserveAny(Call call, RoomPlace place)
    {
        if (RefuseEntry(call, call.Player.ProfileId, place) is { } refusal)
            return refusal;

        var now = backend.Clock.Now;
        // Only here do rooms leave the dictionary, so unused ones stay until somebody next
        // searches by place. Values is a copy, which allows removal within the loop.
        foreach (var unused in rooms.Values.Where(room => room.TryClose(now)))
            rooms.TryRemove(unused.Id, out _);

        // A player who comes back gets the room with the same people, if possible.
        var own = call.Player.ProfileId;
        // TryReserve is the test and also takes the place. The search stops at the first room that
        // accepts, so the player gets one place; if the first room is full, the next one is tried.
        if (rooms.Values.Where(room => room.Place == place).OrderByDescending(room => room.LeftBy(own)).FirstOrDefault(room => room.TryReserve(own, now)) is { } found)
            return Hand(call, found);

        var company = new Company(call.Db, backend, place, own, isElsewhere: id => rooms.Values.Any(room => room.Has(id)) || games.Seats(id));
        var opened = new Room(Guid.NewGuid().ToString("N"), place, company, backend);
        // The place is taken before the room enters the dictionary. Otherwise another request
        // could fill or close the room in between.
        opened.TryReserve(own, now);
        rooms[opened.Id] = opened;
        return Hand(call, opened);
    }

    private Reply ReserveInstance(Call call, string roomId)
    {
        if (!rooms.TryGetValue(roomId, out var room))
            return RefuseUnknown();
        // Whoever knows the id of a room must still pass the same check as one who searches by
        // place.
        if (RefuseEntry(call, call.Player.ProfileId, room.Place) is { } refusal)
            return refusal;

        var now = backend.Clock.Now;
        return room.TryReserve(call.Player.ProfileId, now) ? Hand(call, room) : RefuseFull();
    }

    private Reply Invite(Call call)
    {
        var own = call.Player.ProfileId;
        var game = games.RoomOf(own);
        var room = rooms.Values.FirstOrDefault(room => room.Has(own));
        if (game is null && room is null)
            return Refuse(404, "roomNotFound", "The sender is in no room.");

        var invited = (call.Json<JObject>()["profileIds"] ?? new JArray()).AsNames(MostInvited);
        if (invited.Length == 0)
            return RefuseStranger();
        // One friend who cannot come stops the whole invitation, and nobody is told. This runs
        // before the allowance is used.
        if (invited.Select(friend => RefuseGuest(call, friend, room, game)).FirstOrDefault(refusal => refusal is not null) is { } refusal)
            return refusal;

        // The allowance counts for each pair of sender and friend. If three are invited and one
        // has used it up, the other two are told and the request succeeds; only if none is left is
        // it refused.
        var told = invited.Where(friend => backend.Allowances.TryTake($"{own} {friend}", Deed.Invite)).ToList();
        if (told.Count == 0)
            return Refuse(429, "tooOften", "The friend has just been invited several times.");

        foreach (var friend in told)
            backend.Invitations.Send(call, own, friend, Describe(room, game));
        return Reply.Empty();
    }

    /// <summary>Gives null if the player can invite a friend to this room or game.</summary>
    private Reply? RefuseGuest(Call call, string friend, Room? room, GameRoom? game)
    {
        var own = call.Player.ProfileId;
        // Somebody who cannot be reached gets the same answer as one who is no friend.
        if (!Friendships.AreFriends(call.Db, own, friend) || Reach.Between(call.Db, own, friend, backend.Clock.Now) != Obstacle.None)
            return RefuseStranger();
        // At least one of room and game must be given, and the game counts if both are. Invite and
        // Hand see to that.
        if (game is not null ? !IsShutOut(call.Db, game, friend) : RefuseEntry(call, friend, room!.Place) is null)
            return null;

        // Outside homes, RefuseEntry refuses only for lack of membership, so the reason must be
        // that one.
        return game is null && !room!.Place.IsCreation ? Refuse(422, "vipOnly", "The room is for members.") : Refuse(422, "shutOut", "The friend cannot come there.");
    }

    /// <summary>
    /// A game has no place of its own, so its parameters are those of Anywhere.
    /// </summary>
    private static JObject Describe(Room? room, GameRoom? game) => new()
    {
        ["RoomId"] = game?.Id ?? room!.Id,
        ["RoomType"] = game?.Type ?? ChatRoom,
        ["RoomParameters"] = (game is null ? room!.Place : RoomPlace.Anywhere).ToJson(),
    };

    private Reply? RefuseEntry(Call call, string profileId, RoomPlace place)
    {
        if (place.IsCreation)
        {
            titles.ShowHiddenTitle(call.Db, place.Level, backend.Clock.Now);
            // A closed home gives the same answer as a room that is gone, so the reply does not
            // tell the two apart.
            return IsOpenTo(call.Db, profileId, place.Level) ? null : RefuseUnknown();
        }

        return !membersOnly.Contains(place.Level) || Memberships.IsVip(call.Db, profileId, backend.Clock.Now)
            ? null
            : Refuse(400, "profileNotAllowed", "The room is for members.");
    }

    /// <summary>
    /// The creation must be a home, be visible to the player, and have no block between its owner
    /// and the player. Other kinds of creations are never open.
    /// </summary>
    private static bool IsOpenTo(Transaction db, string profileId, string creationId) =>
        CreationStore.FindVisible(db, creationId, profileId) is { Type: CreationTexts.Home } home && !Friendships.IsBlocked(db, home.Owner, profileId);

    private static bool IsShutOut(Transaction db, GameRoom game, string profileId) => game.ExpectsAny(Friendships.ShunnedBy(db, profileId));

    private static Reply RefuseUnknown() => Refuse(404, "roomNotFound", "The room is no longer open.");

    private static Reply RefuseStranger() => Refuse(422, "friendNotFound", "The sender has no such friend.");

    private static Reply RefuseFull() => Refuse(409, "roomFull", "The room is full.");

    /// <summary>Tells a player the address of a room. If there is a new season, it begins for him now, and not when he is refused a room.</summary>
    private Reply Hand(Call call, Room room)
    {
        backend.SeasonCurrency.Begin(call, call.Player.ProfileId);
        return Hand(call, "rooms", room, null);
    }

    private Reply Hand(Call call, GameRoom game) => Hand(call, "games", null, game);

    /// <summary>
    /// Takes either a room or a game; the other is null. Each successful reservation ends here,
    /// which keeps invitations up to date: those that led the player here count as accepted, and
    /// those that he sent now point to the new place. A guest who may not follow, such as one
    /// without membership when the host enters a members' room, gets no place.
    /// </summary>
    private Reply Hand(Call call, string path, Room? room, GameRoom? game)
    {
        var roomId = game?.Id ?? room!.Id;
        backend.Invitations.NoteVisit(call.Player.ProfileId, roomId);
        backend.Invitations.Follow(call, call.Player.ProfileId, guest => RefuseGuest(call, guest, room, game) is null ? Describe(room, game) : []);
        return Reply.Json(new JObject { ["hostUrl"] = $"{call.AddressOf(Id)}/{path}/{roomId}", ["roomId"] = roomId });
    }

    private static Reply Refuse(int status, string reason, string message) =>
        Reply.Json(new JObject { ["message"] = message, ["reasonPhrase"] = reason }, status);

    /// <summary>
    /// An unknown id gives the session null instead of a room.
    /// </summary>
    private RoomSession Open(SocketIoSocket socket) =>
        new(backend, messages, rooms.GetValueOrDefault((string?)socket.Request.RouteValues["roomId"] ?? ""), LeaveOthers, socket);

    /// <summary>Ends a player's visits to all rooms but the one that he has just entered. The game leaves a room before it asks for the next one.</summary>
    private void LeaveOthers(string profileId, Room entered)
    {
        foreach (var room in rooms.Values.Where(room => room != entered))
            room.Drop(profileId);
    }
}
