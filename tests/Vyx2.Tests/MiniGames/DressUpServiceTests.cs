/*
 * Drives a DressUpService through a GameServer that speaks JSON messages by name, then reads
 * GameValues, the recorded states or what the server heard. The constructor registers the
 * localization manager and the event bus before it makes the service, and connects before any test
 * speaks, because a message reaches only handlers that are already added. Time and frames pass
 * only when Script runs them.
 */
using Vyx2.Assets;
using Vyx2.MiniGames;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Tests.MiniGames;

public sealed class DressUpServiceTests : FlowFixture
{
    private readonly GameServer server = new();
    private readonly DressUpService contest;
    /// <summary>
    /// The state is read from GameValues inside the event, so the service has to update GameValues
    /// before it raises StateChanged.
    /// </summary>
    private readonly List<GameState> states = [];

    public DressUpServiceTests()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IVYX2OnDemandLocalizationManager>(new VYX2OnDemandLocalizationManager());
        injector.Register<IEventBus>(EventBus.Instance);
        contest = new DressUpService { MakeConnection = () => server };
        contest.StateChanged += () => states.Add(contest.GameValues.State);
        Script.Finish(contest.Connect(new MultiplayerConnectionInfo(), CancellationToken.None));
    }

    [Fact]
    public void Whoever_comes_while_the_others_dress_has_the_rest_of_their_time()
    {
        var early = 0;
        contest.Initialized += () => early++;
        // The remaining time comes in milliseconds and the full time in seconds: 42000 becomes 42,
        // while 90 is kept for the next round.
        server.Says("dressup:init", """{ "state": "dressup_phase", "currentRound": 2, "remainingTimeToNextPhase": 42000, "timeToDressUpInSeconds": 90, "theme": "Plain", "latePlayers": ["ann"] }""");
        var late = 0;
        // Subscribed after the snapshot came, this listener still has to be called once, so the
        // service must keep the snapshot for it.
        contest.Initialized += () => late++;

        Assert.Equal((1, 1, "Plain", 2), (early, late, contest.GameValues.Theme, contest.GameValues.CurrentRound));
        Assert.Equal(42f, contest.GameValues.DressUpTimeRemainingSeconds, 0.01f);
        Script.RunSeconds(2);
        Assert.Equal(40f, contest.GameValues.DressUpTimeRemainingSeconds, 0.01f);

        // A new round starts from the full 90 seconds, not from the 40 left, counts the round up
        // from 2 to 3 and empties the late players.
        server.Says("game:state", """{ "newState": "round_start" }""");
        Assert.Equal((90f, 3), (contest.GameValues.DressUpTimeRemainingSeconds, contest.GameValues.CurrentRound));
        Assert.Empty(contest.GameValues.LatePlayers);
    }

    [Fact]
    public void States_that_bring_something_begin_with_it()
    {
        // Nine names are spoken but four states are expected. The unknown "dancing" is ignored
        // without an exception, and show_challenge and rating_phase count once each although
        // dressup:chal and dressup:rating follow.
        foreach (var state in (string[])["game_start", "round_start", "show_challenge", "showoff_phase", "rating_phase", "winner_phase", "round_end", "game_end", "dancing"])
            server.Says("game:state", $$"""{ "newState": "{{state}}" }""");
        server.Says("dressup:chal", """{ "theme": "Moon" }""");
        server.Says("dressup:rating", """{ "estimatedRatingBonus": 5 }""");

        Assert.Equal([GameState.game_start, GameState.round_start, GameState.show_challenge, GameState.rating_phase], states);
        Assert.Equal(5, contest.GameValues.RateAllReward);
    }

    [Fact]
    public void An_outfit_is_sent_once_in_a_frame_as_it_is_at_the_end()
    {
        var outfit = new DressUpSendWornOutfitPayload();
        contest.SendOutfit(outfit);
        // The outfit changes between two sends of the same frame. GameServer writes down a payload
        // the moment it is sent, so "hat" in the single message shows that sending waits until
        // after this change.
        outfit.Equipped.Add("hat");
        contest.SendOutfit(outfit);
        Script.RunFrames();
        // A further frame shows that the outfit is not sent again.
        Script.RunFrames();

        Assert.Equal("""dressup:outfit [{"equipped":["hat"],"unequipped":[]}]""", Assert.Single(server.Heard));
    }

    [Fact]
    public void A_refused_selection_leaves_the_old_one_and_asks_for_diamonds_only_where_they_lack()
    {
        // An accepted selection comes first, so that there is an old one for the refusals to leave
        // in place.
        server.Says("dressup:refresh", """{ "items": [{ "lookUpId": "hat" }], "error": "" }""");
        var (poor, refused) = (Record<NotEnoughHardCurrencyEvent, bool>(_ => true), Record<DressUpRefreshRefusedEvent, bool>(_ => true));
        server.Says("dressup:refresh", """{ "error": "InsufficientCurrency" }""");
        server.Says("dressup:refresh", """{ "error": "TooLate" }""");

        // InsufficientCurrency raises both events and TooLate just the refusal, hence one and two.
        Assert.Equal((1, 2), (poor.Count, refused.Count));
        Assert.Equal("hat", contest.GameValues.Wardrobe!.Items![0].LookUpId);
    }
}
