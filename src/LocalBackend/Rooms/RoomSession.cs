/*
 * Leads one connection through its states: unknown, authenticated once ProfileId is set, and
 * joined once the user is set. Receive handles authentication and joining itself and hands other
 * messages to RoomMessages, which drops them unless the user is still in the room. Answers go out
 * through the socket, so Receive returns null.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>The connection of one player to a room. The client first sends its token, then joins, and then sends messages.</summary>
/// <param name="backend">The backend.</param>
/// <param name="messages">The handlers for the player's messages.</param>
/// <param name="room">The room; null if it is no longer open.</param>
/// <param name="leaveOthers">Called with the player when he has entered the room.</param>
/// <param name="socket">The connection.</param>
internal sealed class RoomSession(Backend backend, RoomMessages messages, Room? room, Action<string, Room> leaveOthers, SocketIoSocket socket) : ISocketIoSession
{
    private readonly Allowance allowance = new(burst: 120, perSecond: 15);
    private RoomUser? user;

    public string? ProfileId { get; private set; }

    public JToken? Receive(string name, JToken? argument)
    {
        // A message beyond the allowance is dropped before its name is looked at, so this also
        // applies to pings and token renewals.
        if (!allowance.TryTake(backend.Clock.Now))
            return null;

        switch (name)
        {
            case RoomMessage.Authenticate:
                Authenticate(RoomMessage.Authenticated, argument as JObject ?? []);
                break;
            case RoomMessage.RenewToken when ProfileId is not null:
                Authenticate(RoomMessage.TokenRenewed, argument as JObject ?? []);
                break;
            case RoomMessage.Join:
                // A second join is ignored, but after a failed one the user is still null and the
                // client may try again.
                if (ProfileId is not null && user is null)
                    Join(ProfileId);
                break;
            default:
                Hand(name, argument);
                break;
        }

        return null;
    }

    public void Closed()
    {
        // Removes this user and not the profile: if the player has reconnected, the newer user
        // stays in the room.
        if (user is not null)
            room?.Leave(user);
    }

    private void Authenticate(string answerType, JObject content)
    {
        var player = backend.Database.Run(db => Logins.TokenHolder(db, backend, content["accessToken"].AsText() ?? ""));
        // Once a player is known, a later token must belong to the same player. A refused token
        // leaves ProfileId as it was.
        var claimed = ProfileId ?? content["profileId"].AsText();
        var refusal = player is null ? RoomAuthenticationRefusal.TokenExpired
            : player.ProfileId != claimed ? RoomAuthenticationRefusal.TokenInvalid
            : RoomAuthenticationRefusal.None;

        if (refusal == RoomAuthenticationRefusal.None)
            ProfileId = claimed;
        socket.Send(answerType, new JObject { ["isAuthenticated"] = refusal == RoomAuthenticationRefusal.None, ["errorReason"] = (int)refusal });
    }

    private void Join(string profileId)
    {
        // Reads from the database before Room.Join takes the room's lock. The profile stays null
        // if the player may not sign in or is locked.
        var (profile, residents) = backend.Database.Run(db => (
            Profiles.CanSignIn(db, profileId, backend.Clock.Now) && !Sanctions.IsLocked(db, profileId, backend.Clock.Now) ? RoomProfile.Read(db, profileId, backend) : null,
            KnownResidents.To(db, profileId)));
        user = profile is null ? null : room?.Join(profileId, profile, residents, socket, backend.Clock.Now);
        if (user is null)
        {
            // A missing profile, a closed room and a missing reservation all give this same
            // reason.
            socket.Send(RoomMessage.Joined, new JObject { ["success"] = false, ["errorReason"] = (int)RoomJoinRefusal.RoomNotFound });
            return;
        }

        leaveOthers(profileId, room!);
        // Runs the features' join handlers, which a client cannot reach directly because Receive
        // catches that name.
        Hand(RoomMessage.Join, null);
    }

    private void Hand(string type, JToken? content)
    {
        if (room is not null && user is not null)
            messages.Handle(type, new RoomCall(room, user, content as JObject ?? [], backend.Clock.Now));
    }
}
