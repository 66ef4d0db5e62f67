/*
 * Plays what lies between a player and the servers of the rooms: warnings to the idle, old tokens
 * and reservations, broken joins and invitations. The tests move the backend's clock, expire
 * tokens or make requests fail, and then look at the screen or count events. Reserve gets a place
 * without entering it, Reservation packs such a place for a join, and CountEnds and EndOfJoin run
 * one attempt below the screens and tell how it ended. These two run through Ask in the player's
 * program, and WaitsFor then waits for the task's result.
 */
using System.Net;
using System.Net.Sockets;
using Engine;
using LocalBackend;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Social;
using RoomEvent = Zephra.Rooms.RoomEvent;

namespace Plays.Rooms;

public sealed class RoomServerPlays : IDisposable
{
    private const string IdleWarning = "You have been quiet";
    private const string Refusal = "Code: 3312";

    /// <summary>Who plays alone is not asked whether she is there.</summary>
    private static readonly BackendSettings Group = new() { IsForGroup = true };

    private readonly Town town = new(new() { Settings = Group });

    public void Dispose() => town.Dispose();

    [Fact]
    public void An_idle_player_is_asked_and_only_sent_off_when_she_does_not_answer()
    {
        // BeHeard comes before the clock is moved. A message still on its way would else reach the
        // server at the later time and count as a fresh sign of life.
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().DoesNothing().Does(BeHeard);

        town.Backend.AdvanceClock(TimeSpan.FromMinutes(10));
        anna.Sees(IdleWarning).Shows("room-idle").Clicks("OK").DoesNotSee(IdleWarning).Does(BeHeard);
        // Two minutes after an answered warning she is still in the room, while further down one
        // minute after an unanswered one sends her off.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(2));
        anna.DoesNothing().StandsIn();

        town.Backend.AdvanceClock(TimeSpan.FromMinutes(10));
        anna.Sees(IdleWarning);
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(1));
        anna.Sees("We lost sight of you").DoesNotSee(IdleWarning).Clicks("OK").StandsIn();
    }

    [Fact]
    public void Whoever_uses_screens_for_a_while_is_not_asked_whether_she_is_there()
    {
        using var fast = new Town(new() { Settings = Group }) { Pace = 4 };
        var anna = fast.Registered("Anna").Clicks("Conversations").Sees("Messages");

        fast.Backend.AdvanceClock(TimeSpan.FromMinutes(6));
        // Four rounds of 16 make 64 on her clock, more than the minute within which a moved mouse
        // is told to the servers. The pointer goes one pixel on in each round, since the same
        // place again would be no movement.
        for (var i = 0; i < 4; i++)
        {
            var later = anna.Ask(() => App.Clock.RealTime) + 16;
            anna.PointsAt(300 + i, 300).Finds(() => App.Clock.RealTime > later);
        }

        // 6 and 6 make 12 minutes, past the 10 after which the silent player above was asked.
        fast.Backend.AdvanceClock(TimeSpan.FromMinutes(6));
        anna.Waits(4).DoesNotSee(IdleWarning);
    }

    [Fact]
    public void An_old_token_is_renewed_unseen_and_an_old_reservation_is_refused_with_one_popup()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().ExpectsErrors("MultiplayerException", "no address", "invalidToken");

        // First the room's server finds it old, then the match-maker.
        var (address, roomId) = Reserve(anna, "basic_beach");
        town.Backend.ExpireTokens(anna.ProfileId);
        anna.Does(() => ChatRoomManager.Instance.JoinRoom(Reservation("basic_beach", address, roomId), default)).StandsIn("basic_beach");
        anna.Finds(() => !HttpRequest.IsAnyUnderWay);
        Assert.DoesNotContain(anna.Log, line => line.Contains("MultiplayerException"));

        town.Backend.ExpireTokens(anna.ProfileId);
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).StandsIn();

        var (lateAddress, lateId) = Reserve(anna, "basic_forest");
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(2));
        // The late place is tried twice and an unreachable one once. However an attempt fails, its
        // listeners hear of one end, and the three failures together leave one popup.
        foreach (var server in (string[])[lateAddress, lateAddress, "no address"])
            Assert.Equal(1, anna.WaitsFor(anna.Ask(() => CountEnds(server, lateId))));

        anna.Sees(Refusal).Shows("room-too-late");
        Assert.Single(anna.Texts, Refusal);
        anna.FindsBackAfter(() => anna.Clicks("Try again")).StandsIn().DoesNotSee(Refusal);

        // JoinRoom gets her into the forest even with the late reservation that failed above.
        anna.Does(() => ChatRoomManager.Instance.JoinRoom(Reservation("basic_forest", lateAddress, lateId), default)).StandsIn("basic_forest").DoesNotSee(Refusal);
    }

    [Fact]
    public void A_guest_whose_token_cannot_be_renewed_for_a_room_keeps_her_account()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().ExpectsErrors("");
        var (annaId, (address, roomId)) = (anna.ProfileId, Reserve(anna, "basic_beach"));

        // Any other request would renew the token too, and use up a refusal.
        anna.Finds(() => !HttpRequest.IsAnyUnderWay);
        town.Backend.ExpireTokens(annaId);
        // Five refusals are laid in, so that a renewal tried again meets another one.
        for (var refresh = 0; refresh < 5; refresh++)
            town.Backend.FailOnce("connect/token", 404);

        Assert.Equal(1, anna.WaitsFor(anna.Ask(() => CountEnds(address, roomId))));

        // She is signed out without a popup, and the next start leads back to the same profile.
        anna.Finds(() => !DataModels.Get<UserSession>().IsLoggedIn()).DoesNotSee(Refusal).Restarts().StandsIn();
        Assert.Equal(annaId, anna.ProfileId);
    }

    [Fact]
    public void A_token_that_is_renewed_while_the_player_signs_out_does_not_sign_her_in_again()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        Assert.False(anna.WaitsFor(anna.Ask(async () =>
        {
            var session = DataModels.Get<UserSession>();
            // The renewal is started but not awaited, so that the logout falls in while it is
            // under way. Awaited first, it would be over before she signs out.
            var renewal = new RefreshTokenRequest(session.Token!.RefreshToken, session.Profile!.Id).TrySend(default);
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
            await renewal;
            return session.IsLoggedIn();
        })));
    }

    [Fact]
    public void A_join_that_is_broken_off_or_whose_new_token_is_refused_too_comes_to_an_end()
    {
        const string OldToken = """{ "messageType": "2007", "messageContent": { "isAuthenticated": false, "errorReason": 2 } }""";
        // Port 0 lets the system pick a free one, known once Start has run. Connections are not
        // accepted here, so the words of the server come from EndOfJoin alone.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var address = $"http://{silent.LocalEndpoint}";
        var anna = town.Newcomer("Anna").SignsUp().StandsIn();

        Assert.Equal("False", anna.WaitsFor(anna.Ask(() => EndOfJoin(address, """{ "messageType": "2009" }"""))));
        Assert.Equal("False", anna.WaitsFor(anna.Ask(() => EndOfJoin(address))));
        Assert.Equal("refused", anna.WaitsFor(anna.Ask(() => EndOfJoin(address, OldToken, OldToken))));
    }

    [Fact]
    public void An_invitation_leads_a_friend_into_that_very_room()
    {
        var (anna, benny) = (town.Newcomer("Anna").SignsUp(), town.Newcomer("Benny").SignsUp());
        var bennyId = benny.StandsIn().ProfileId;
        anna.StandsIn().Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        benny.DoesNotSee("Anna").Does(AcceptInvitations);
        town.Backend.Befriend(anna.ProfileId, bennyId);
        anna.Sees("Friend on the bar");

        anna.Does(async () => EventBus.Instance.Publish(new RoomEvent(
            RoomEventType.INVITE_FRIEND_TO_ROOM, new RoomInvitePayload((await Managers.ProfileManager.GetProfileFromCacheOrService(bennyId, default))!))));

        anna.Sees("You have invited Benny");
        var annaId = anna.ProfileId;
        // The room's name would fit another beach too; Anna's avatar shows that it is hers.
        benny.StandsIn("basic_beach").Finds(() => CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(annaId) is not null);

        benny.Does(() =>
        {
            EventBus.Instance.Publish(new RoomEvent(RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload("any", "chatroom", new(), annaId)));
            return Task.CompletedTask;
        }).Sees("Anna is here already.");

        anna.OpensTheWardrobe();
        // The wardrobe takes her out of the room. Benny waits until his connection no longer lists
        // her, or he would still be told that she is here.
        benny.Finds(() => !MultiplayerConnections.Instance.GetFirstActive()!.ContainsUser(annaId)).Does(() =>
        {
            var here = ((MultiplayerConnection)MultiplayerConnections.Instance.GetFirstActive()!).GetRoomId();
            EventBus.Instance.Publish(new RoomEvent(RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload(here, "chatroom", new(), annaId)));
            return Task.CompletedTask;
        }).Sees("Anna isn't here right now.");
    }

    /// <summary>Ends when the room's server has heard all that was sent before.</summary>
    private static async Task BeHeard()
    {
        var (room, isHeard) = ((SocketConnection)MultiplayerConnections.Instance.GetFirstActive()!, false);
        // Registered before the ping goes out, so that the pong cannot come too early. Messages on
        // one socket keep their order, so the pong follows whatever was sent before.
        room.RegisterHandler(new MultiplayerPongHandler(_ => isHeard = true));
        room.Send(new MultiplayerSocketMessage(MultiplayerMessageType.Ping));
        await App.Loop.Until(() => isHeard);
    }

    /// <summary>
    /// Accepts invitations without a click from now on, by turning them into a request to join;
    /// other room events pass by.
    /// </summary>
    private static Task AcceptInvitations()
    {
        EventBus.Instance.BindToEvent<RoomEvent>(e =>
        {
            if (e.Payload is RoomInviteReceivedPayload room)
            {
                EventBus.Instance.Publish(new RoomEvent(
                    RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload(room.RoomId, room.RoomType, room.RoomParameters, room.InviterProfileId)));
            }
        });
        return Task.CompletedTask;
    }

    private static (string Address, string RoomId) Reserve(Player player, string room) => player.WaitsFor(player.Ask(async () =>
    {
        var place = (await ChatRoomManager.Instance.SendRequest(new JoinChatRoomRequest { ResourceName = room }, default)).ConnectionInfo!;
        return (place.ServerUrl!, place.RoomId!);
    }));

    private static JoinChatRoomResponse Reservation(string room, string address, string roomId) =>
        new() { ResponseCode = 200, ResourceName = room, ConnectionInfo = new() { ServerUrl = address, RoomId = roomId, RoomType = "chatroom" } };

    /// <summary>The server says these things and no more. Where it says nothing, the player hangs up.</summary>
    private static async Task<string> EndOfJoin(string address, params string[] messages)
    {
        var connection = MultiplayerConnections.Instance.GetOrCreate<MultiplayerConnection>("broken off");
        // Not awaited here, since the messages must arrive while the join is under way.
        var join = connection.ConnectAndJoin(Reservation("", address, "1").ConnectionInfo!);
        foreach (var message in messages)
        {
            connection.OnPackageReceived(new SocketPacket("message", $"[\"message\", {message}]"));
            await App.Loop.RealSeconds(0.2);
        }

        if (messages.Length == 0)
            connection.Disconnect();
        // The join is awaited when it is known to be complete, so one that hangs gives "pending"
        // and does not stop the test.
        var end = join.IsFaulted ? "refused" : join.IsCompleted ? $"{await join}" : "pending";
        MultiplayerConnections.Instance.Remove(connection);
        // A task wraps what it threw, hence InnerException. Failures other than a
        // MultiplayerException give "failed" and so are not taken for a refusal.
        return join.Exception?.InnerException is null or MultiplayerException ? end : "failed";
    }

    /// <summary>How often the listeners of an attempt that cannot succeed hear of its end.</summary>
    private static async Task<int> CountEnds(string address, string roomId)
    {
        var (service, ends) = (new ChatRoomService(), 0);
        service.OnConnectionFailed += () => ends++;
        service.OnDisconnected += _ => ends++;
        service.Connect(Reservation("", address, roomId).ConnectionInfo!);
        await App.Loop.Until(() => ends > 0);
        // Waits on after the first end, as a second one would show itself shortly after. The count
        // is read after Disconnect, so an end raised during that call counts too.
        await App.Loop.RealSeconds(0.2);
        service.Disconnect();
        return ends;
    }
}
