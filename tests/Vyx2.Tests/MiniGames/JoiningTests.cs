/*
 * Checks what a player meets when joining a mini game fails, and that a running game is let go
 * before the next join. Each test adds a template for the scene MG_Quiz and hands a reservation
 * response straight to MiniGameManager.JoinGame, so no matchmaker is asked. Code 409 is a refused
 * place; code 200 with connection info lets the join go on towards the game server.
 */
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Tests.MiniGames;

public sealed class JoiningTests : FlowFixture
{
    /// <summary>
    /// The context finds its controller through "#stage", the id of the object that holds both
    /// components. The other template of the first test has a context without a controller, and a
    /// refusal must work there too.
    /// </summary>
    private const string Stage = """{ "components": ["IdleStage", { "type": "MiniGameSceneContext", "fields": { "controller": "#stage" } }], "id": "stage" }""";

    [Theory]
    [InlineData(Stage)]
    [InlineData("""{ "components": ["MiniGameSceneContext"] }""")]
    public void A_player_who_gets_no_place_is_led_back_also_from_a_stage_that_has_opened(string stage)
    {
        AddTemplate("MG_Quiz", stage);
        var requesters = Record<GoToLastChatroomEvent, string>(e => e.Requester);
        var full = new MatchMakerReservationResponse { ReservationRequestPayload = new(), ResponseCode = 409 };

        Script.Finish(new MiniGameManager().JoinGame(MiniGameType.Quiz, full, CancellationToken.None));
        Script.RunSeconds(1);

        Assert.Equal(["ZEP_GENERIC_LOGIN_ERROR"], Messages);
        // A refused place ends the join before any request goes out.
        Assert.Empty(Servers.Sent);
        // The game's scene is open in spite of the refusal; the way back is asked for when the
        // player accepts the popup.
        Assert.True(MiniGameHelper.IsPlayingMiniGame(MiniGameType.Quiz));
        App.Scenes.Find<GenericFlexPopupView>()!.ViewModel!.AcceptCommand!.Execute();
        Assert.Equal([nameof(MiniGameManager)], requesters);
    }

    [Fact]
    public void Whoever_is_on_his_way_from_the_stage_hears_no_more_of_a_join_that_fails()
    {
        AddTemplate("MG_Quiz", Stage);
        // A token that has expired makes the join ask this endpoint for a new one. The request
        // stays unanswered until the test answers it, which holds the join halfway.
        Services.LoginService.OpenIdConfig = new OpenIDConfig { TokenEndpoint = "https://login/token" };
        DataModels.Get<UserSession>().Token!.ExpiresAt = DateTime.MinValue;
        var place = new MatchMakerReservationResponse { ReservationRequestPayload = new(), ResponseCode = 200, ConnectionInfo = new() };

        var join = new MiniGameManager().JoinGame(MiniGameType.Quiz, place, CancellationToken.None);
        // The stage has to be open and the scene change over, so that the room request below
        // counts as leaving the stage.
        Script.Finish(App.Loop.Until(() => MiniGameHelper.IsPlayingMiniGame(MiniGameType.Quiz) && !Managers.SceneManager.IsChanging));
        Script.RunFrames();
        ChatRoomManager.Instance.BeginRequest();
        Assert.False(join.IsCompleted);
        // The failure arrives after the player has set out for a room, so the error shown in the
        // first test must not appear here.
        Assert.Single(Servers.Sent).Answer(400);
        Script.Finish(join);
        Script.RunSeconds(1);

        Assert.Empty(Messages);
    }

    [Fact]
    public void The_old_stage_lets_go_before_the_next_game_and_a_screen_that_needs_the_room_does_not_open_over_it()
    {
        AddTemplate("MG_Quiz", Stage);
        var server = new GameServer();
        var service = new QuizService { MakeConnection = () => server };
        Script.Finish(Managers.SceneManager.LoadSceneFromCatalog("MG_Quiz", CancellationToken.None));
        var stage = App.Scenes.Find<IdleStage>()!;
        Script.Finish(service.Connect(new MultiplayerConnectionInfo(), CancellationToken.None));
        server.Says("2000", """{ "success": true, "sessionId": 5, "profileId": "me" }""");
        stage.TakePlace(MiniGameType.Quiz, service);
        // While the stage holds a connected service, the room must not be replaced.
        Assert.False(RoomReplacement.CanReplaceRoom);

        var full = new MatchMakerReservationResponse { ReservationRequestPayload = new(), ResponseCode = 409 };
        var join = new MiniGameManager().JoinGame(MiniGameType.Quiz, full, CancellationToken.None);
        // Checked before the join is run to its end: the old connection must be closed in the part
        // of JoinGame that runs before its first wait.
        Assert.False(server.IsOpen);
        Assert.False(WayBack.IsUnderWay);
        Script.Finish(join);
    }
}

/// <summary>A stage on which nothing happens.</summary>
public sealed class IdleStage : MiniGameController
{
    public override void SetService(MiniGameService service)
    {
    }

    public override void ShowUsersChatMessage(ChatFeedUserMessage userMessage)
    {
    }
}
