/*
 * Checks what becomes of an invitation, from the question to the service to the room, mini game or
 * message the player gets. Accept sends a JOIN_SPECIFIC_ROOM event through the handler and runs
 * frames, so the answers of Servers must be queued before it, in the order of the requests. A room
 * found shows in the rooms list, filled on the splash screen event, and a mini game in the games
 * list, filled by JoinGame. Failures show in Messages.
 */
using Vyx2.Account;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Tests.Net;
using RoomEvent = Zephra.Rooms.RoomEvent;

namespace Vyx2.Tests.Rooms;

public sealed class RoomInvitationTests : FlowFixture, IMiniGameManager
{
    private const string Place = """{ "hostUrl": "https://room", "roomId": "7" }""";
    private const string NotFound = """{ "reasonPhrase": "roomNotFound" }""";

    private readonly List<MiniGameType> games = [];
    private readonly List<(JoinChatRoomRequest Place, string? Id)> rooms = [];
    private readonly RoomEventHandlerOverride handler = new();

    public RoomInvitationTests()
    {
        Register<RoomController>();
        Register<ActivityBarController>();
        Services.Instance.Add(new UgcService());
        ServiceLocator.GetInstance<IInjector>().Register<IMiniGameManager>(this);
        EventBus.Instance.BindToEvent<VYX2ScreenEvent>(e =>
        {
            if (e.Type != VYX2ScreenEventType.SHOW_SPLASH_SCREEN)
                return;

            // The way is found, and there is no room to load.
            rooms.Add((LastChatRoomRequest.Value!, ChatRoomManager.Instance.CurrentRoomId));
            // Comes last, since the room id above is read from the instance that goes here.
            ChatRoomManager.ResetInstance();
        });
    }

    [Theory]
    [InlineData("""{ "reasonPhrase": "roomFull" }""", "ZEP_ROOM_FULL")]
    [InlineData(NotFound, "ZEP_INVITE_EXPIRED")]
    [InlineData("""{ "reasonPhrase": "shutOut" }""", "ZEP_INVITE_SHUT_OUT")]
    [InlineData("""{ "reasonPhrase": "tooManyRequests" }""", "ZEP_CHATROOM_ERROR_GENERIC")]
    [InlineData("Bad gateway", "ZEP_CHATROOM_ERROR_GENERIC")]
    [InlineData("", "ZEP_CHATROOM_ERROR_GENERIC")]
    public void A_player_who_gets_no_place_hears_why(string answer, string message)
    {
        // Queued twice because roomNotFound makes the handler look for a new room, and the second
        // refusal ends that search. An unknown reason, text that is not JSON and an empty body
        // give the generic message.
        Servers.Answer(404, answer).Answer(404, answer);
        Accept("chatroom", "Asset");
        Assert.Equal([message], Messages);
    }

    [Fact]
    public void A_room_for_VIPs_offers_to_become_one()
    {
        var gates = Record<VIPGatingEvent, VIPGatingEventType>(e => e.Type);
        Servers.Answer(403, """{ "reasonPhrase": "profileNotAllowed" }""");
        Accept("chatroom", "Asset");
        Assert.Equal([VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM], gates);
        Assert.Empty(Messages);
    }

    [Fact]
    public void Mini_games_are_known_by_the_type_of_their_room()
    {
        Servers.Answer(200, Place);
        // The room type is matched without regard to case: QUIZ here, quiz below.
        Accept("QUIZ", "Asset");
        Assert.Equal([MiniGameType.Quiz], games);
        Assert.Null(LastChatRoomRequest.Value);

        // A single refusal is queued here, where a chat room needs a second for its new search.
        Servers.Answer(404, NotFound);
        Accept("quiz", "Asset");
        Assert.Equal(["ZEP_INVITE_EXPIRED"], Messages);
    }

    [Fact]
    public void An_invited_player_comes_to_his_friends_home_unless_it_is_gone()
    {
        var quests = Record<DailyQuestClientProgressEvent, string>(e => e.Type);
        // A UGC place takes two answers, first the room and then the home. The home opens as the
        // scene MyHome with the title from the second answer, and ResourceName stays null although
        // the invitation names a place.
        Servers.Answer(200, Place).Answer(200, """{ "owner": "me", "title": "Castle" }""");
        Accept("chatroom", "UGC");
        var (room, id) = Assert.Single(rooms);
        Assert.Equal(("MyHome", LoadMode.UGC, null, "Castle", "7"), (room.Scene, room.LoadMode, room.ResourceName, room.UgcInfo?.Title, id));
        Assert.Equal(["random_daily_visit_myhome"], quests);

        // With the home gone, the message is the same whether the friend's room still exists, as
        // here, or not, as in the next try.
        Servers.Answer(200, Place).Answer(404);
        Accept("chatroom", "UGC");
        Servers.Answer(404, NotFound).Answer(404);
        Accept("chatroom", "UGC");
        Assert.Equal(["ZEP_INVITE_SHUT_OUT", "ZEP_INVITE_SHUT_OUT"], Messages);

        // Status 0 does not say that the home is gone, so the message is the generic one. Four are
        // queued so that repeated requests meet it too.
        Servers.Answer(200, Place).Answer(0).Answer(0).Answer(0).Answer(0);
        Accept("chatroom", "UGC");
        Assert.Equal("ZEP_CHATROOM_ERROR_GENERIC", Messages.Last());
        Assert.Single(rooms);
    }

    [Fact]
    public void An_invited_player_looks_for_his_friend_in_a_new_room_when_the_old_one_has_closed()
    {
        // The closed room leads to a second request, whose place must be used without any message.
        Servers.Answer(404, NotFound).Answer(200, Place);
        Accept("chatroom", "Asset");
        Assert.Equal(("place", "7"), (Assert.Single(rooms).Place.ResourceName, rooms[0].Id));
        Assert.Empty(Messages);
    }

    [Fact]
    public void Whoever_cannot_come_to_where_his_friend_has_gone_is_told_so()
    {
        Accept("chatroom", "Asset", roomId: null);
        Assert.Equal(["ZEP_INVITE_SHUT_OUT"], Messages);
        Assert.Empty(rooms);
    }

    [Fact]
    public void An_invitation_arrives_unless_the_friend_is_in_another_game()
    {
        Managers.FriendNotificationManager.HookUpPresence();
        var invitations = Record<RoomEvent, IRoomPayload?>(e => e.Payload);
        foreach (var game in new[] { GameConfig.Instance.EnvironmentConfig.GameId, "another" })
        {
            // The space between the last two braces of the JSON is needed: with two dollar signs,
            // a pair of closing braces would count as the end of an interpolation.
            PresenceNews.Receive("invitedToRoomEvent", $$"""
                { "gameId": "{{game}}", "InviterProfileId": "friend", "RoomId": "7", "RoomType": "chatroom", "RoomParameters": { "Level": "place", "LoadMode": "Asset" } }
                """);
        }

        // Two notices went in, so Single proves that the one from the other game was dropped.
        var invitation = Assert.IsType<RoomInviteReceivedPayload>(Assert.Single(invitations));
        Assert.Equal(("friend", "7", "chatroom", "place"), (invitation.InviterProfileId, invitation.RoomId, invitation.RoomType, invitation.GetRoomName()));
    }

    Task IMiniGameManager.ReturnToGame(MiniGameType type, CancellationToken ct) => throw new NotSupportedException();

    Task IMiniGameManager.JoinGame(MiniGameType type, CancellationToken ct) => throw new NotSupportedException();

    /// <summary>
    /// An invitation to a mini game must come in by this overload, with its reservation; the other
    /// two throw.
    /// </summary>
    Task IMiniGameManager.JoinGame(MiniGameType type, MatchMakerReservationResponse? roomReservation, CancellationToken ct)
    {
        games.Add(type);
        return Task.CompletedTask;
    }

    private void Accept(string roomType, string loadMode, string? roomId = "7")
    {
        var room = new MatchMakerChatRoomParameters { RoomName = "place", LoadMode = loadMode, Version = "1" };
        handler.Execute(new RoomEvent(RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload(roomId, roomType, room, "friend")));
        RunFrames(3);
    }
}
