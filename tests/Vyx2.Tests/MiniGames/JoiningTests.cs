using Vyx2.MiniGames;
using Zephra.Rooms;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Tests.MiniGames;

public sealed class JoiningTests : FlowFixture
{
    [Theory]
    [InlineData("""{ "components": ["IdleStage", { "type": "MiniGameSceneContext", "fields": { "controller": "#stage" } }], "id": "stage" }""")]
    [InlineData("""{ "components": ["MiniGameSceneContext"] }""")]
    public void A_player_who_gets_no_place_is_led_back_also_from_a_stage_that_has_opened(string stage)
    {
        AddTemplate("MG_Quiz", stage);
        var requesters = Record<GoToLastChatroomEvent, string>(e => e.Requester);
        var full = new MatchMakerReservationResponse { ReservationRequestPayload = new(), ResponseCode = 409 };

        Script.Finish(new MiniGameManager(Reported).JoinGame(MiniGameType.Quiz, full, CancellationToken.None));
        Script.RunSeconds(1);

        Assert.Equal(["ZEP_GENERIC_LOGIN_ERROR"], Messages);
        Assert.Empty(Servers.Sent);
        Assert.True(MiniGameHelper.IsPlayingMiniGame(MiniGameType.Quiz));
        App.Scenes.Find<GenericFlexPopupView>()!.ViewModel!.AcceptCommand!.Execute();
        Assert.Equal([nameof(MiniGameManager)], requesters);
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
