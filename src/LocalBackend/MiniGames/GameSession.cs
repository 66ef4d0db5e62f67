/*
 * Links one player's socket to one game room. The constructor looks up the token's holder and
 * tells the client the outcome, so ProfileId is settled before any message is handled. Receive
 * then acts on nothing but a join request until Join has set player; from then on Hand passes each
 * message to the room, as a chat line or as a game message. In the other direction the room
 * reaches the client through Send, Close and Break, because Join hands it this session as the
 * player's line.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rooms;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>
/// The connection of one player to a game. The player is known only from the token that is sent when connecting, not from later messages.
/// </summary>
internal sealed class GameSession : ISocketIoSession, IGameLine
{
    private readonly Allowance allowance = new(burst: 60, perSecond: 20);
    private readonly Backend backend;
    private readonly PlayerTexts texts;
    private readonly GameRoom? room;
    private readonly SocketIoSocket socket;
    private GamePlayer? player;

    public GameSession(Backend backend, PlayerTexts texts, GameRoom? room, SocketIoSocket socket)
    {
        this.backend = backend;
        this.texts = texts;
        this.room = room;
        this.socket = socket;
        var token = (socket.Auth as JObject)?["jwt"].AsText() ?? "";
        ProfileId = backend.Database.Run(db => Logins.TokenHolder(db, backend, token))?.ProfileId;
        Send(RoomMessage.Authenticated, new JObject
        {
            ["isAuthenticated"] = ProfileId is not null,
            ["errorReason"] = (int)(ProfileId is null ? RoomAuthenticationRefusal.TokenExpired : RoomAuthenticationRefusal.None),
        });
    }

    public string? ProfileId { get; }

    public TimeSpan Delay => socket.Delay;

    public JToken? Receive(string name, JToken? argument)
    {
        // A signed-in player's messages use up the allowance even if they are then ignored. Beyond
        // a burst of 60 and 20 per second they are dropped without a reply.
        if (ProfileId is null || !allowance.TryTake(backend.Clock.Now))
            return null;

        if (player is not null && room is not null)
            Hand(room, player, name, argument as JObject ?? []);
        else if (name == RoomMessage.Join)
            Join(ProfileId);
        return null;
    }

    public void Closed()
    {
        if (player is not null)
            room?.Leave(player, isOnPurpose: socket.HasClientLeft);
    }

    public void Send(string name, JToken? content) => socket.Emit(name, content);

    public void Close() => socket.Disconnect();

    public void Break() => socket.Abort();

    private void Join(string profileId)
    {
        var (profile, residents, shunned) = backend.Database.Run(db => (
            Profiles.CanSignIn(db, profileId, backend.Clock.Now) && !Sanctions.IsLocked(db, profileId, backend.Clock.Now) ? RoomProfile.Read(db, profileId, backend) : null,
            KnownResidents.To(db, profileId),
            Friendships.ShunnedBy(db, profileId)));
        // A failed join leaves player null, so the client may ask again on the same connection. A
        // missing room, a refused sign-in and a shunned player all give the same answer.
        player = profile is null || room?.ExpectsAny(shunned) == true ? null : room?.Join(profileId, profile, residents, this);
        if (player is null)
            Send(RoomMessage.Joined, new JObject { ["success"] = false, ["errorReason"] = (int)RoomJoinRefusal.RoomNotFound });
    }

    private void Hand(GameRoom room, GamePlayer player, string name, JObject content)
    {
        // Chat is dropped silently if its message is not a string or if ChatLine.Read gives null.
        if (name != RoomMessage.Chat)
            room.Hear(player, name, content);
        else if (content["message"] is JValue { Value: string text }
            && backend.Database.Run(db => ChatLine.Read(backend, texts, db, player.ProfileId, text)) is { } line)
            room.Say(player, line);
    }
}
