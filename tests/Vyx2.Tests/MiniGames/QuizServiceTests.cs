/*
 * Checks how QuizService turns the server's messages into events, users and answers, and how final
 * scores become ranks. The constructor connects the service to a GameServer and logs joins,
 * departures and lost connections as short strings in one list, so that their order can be
 * compared too. Says runs the handlers before it returns, so most results can be read right after
 * a message.
 */
using Vyx2.MiniGames;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Tests.MiniGames;

public sealed class QuizServiceTests : FlowFixture
{
    private const string Snapshot = """{ "state": "turn_start", "currentTurn": 2, "playerScores": [{ "profileId": "me", "score": 140 }] }""";

    private readonly GameServer server = new();
    private readonly QuizService quiz;
    private readonly List<string> events = [];

    public QuizServiceTests()
    {
        Register<ActivityBarController>();
        quiz = new QuizService { MakeConnection = () => server };
        quiz.UserJoined += user => events.Add("+" + user.ProfileId);
        quiz.UserLeft += user => events.Add("-" + user.ProfileId);
        quiz.DisconnectFromServer += users => events.Add("lost " + users.Count);
        Script.Finish(quiz.Connect(new MultiplayerConnectionInfo(), CancellationToken.None));
    }

    [Fact]
    public void Players_come_and_go_by_their_sessions_until_the_line_is_lost()
    {
        // Ann is already there when the player gets in, so she becomes a user without a join
        // event; the log starts with "+ben".
        server.Says("2000", """{ "success": true, "sessionId": 5, "profileId": "me", "otherUsers": [{ "sessionId": 3, "profileId": "ann" }] }""");
        server.Says("20000", """{ "sessionId": 6, "profileId": "ben" }""");
        // Users are matched by session and not by profile: nobody has session 4, so this message
        // changes nothing, and session 3 then removes Ann.
        server.Says("20090", """{ "sessionId": 4, "profileId": "ann" }""");
        server.Says("20090", """{ "sessionId": 3, "profileId": "ann" }""");
        Assert.Equal([("me", 5), ("ben", 6)], quiz.Users.Select(user => (user.ProfileId, user.MultiplayerSessionId)));

        server.Says("disconnect");
        // The line is already lost, so the second signal must not be reported again. "lost 2"
        // counts the player and Ben.
        server.Says("error");
        Assert.Equal(["+ben", "-ann", "lost 2"], events);
        Assert.Empty(quiz.Users);
        Assert.False(server.IsOpen);
    }

    [Fact]
    public void Whoever_is_warned_again_before_he_has_answered_is_asked_once()
    {
        server.Says("2000", """{ "success": true, "sessionId": 5, "profileId": "me" }""");

        for (var warning = 0; warning < 2; warning++)
        {
            server.Says(MiniGameEvent.InactiveWarning);
            // The first popup is still open when the second warning comes, so no second one may be
            // added.
            Script.RunSeconds(1);
        }

        Assert.Single(App.Scenes.FindAll<GenericFlexPopupView>());
    }

    [Fact]
    public void Whoever_listens_late_gets_the_snapshot_once()
    {
        List<int> early = [], late = [];
        quiz.Initialized += state => early.Add(state.CurrentTurn);
        server.Says("quiz:init", Snapshot);
        // This listener is given the kept snapshot when it subscribes and nothing from the next
        // one, while the early listener hears both.
        quiz.Initialized += state => late.Add(state.PlayerGameScores[0].Score);
        server.Says("quiz:init", Snapshot);

        Assert.Equal([2, 2], early);
        Assert.Equal([140], late);
        // In a snapshot an unknown state throws, unlike in game:state, where it is ignored.
        Assert.Throws<FormatException>(() => server.Says("quiz:init", """{ "state": "dancing" }"""));
    }

    /// <summary>
    /// Names count with their exact case. A number counts if a state has that value, as 7 does; 77
    /// needs its own check, because enum parsing accepts any number that fits.
    /// </summary>
    [Theory]
    [InlineData("turn_start", GameState.turn_start)]
    [InlineData("7", GameState.round_end)]
    [InlineData("Turn_Start", null)]
    [InlineData("77", null)]
    [InlineData("dancing", null)]
    public void Only_states_that_there_are_count(string name, GameState? expected)
    {
        GameState? seen = null;
        quiz.StateChanged += state => seen = state;
        server.Says("game:state", $$"""{ "newState": "{{name}}" }""");

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void The_server_hears_answers_and_reads_chat_to_all()
    {
        var lines = Record<ChatFeedEvent, string?>(e => (e.Payload as ChatFeedMessagePayload)?.Message);
        // Json.NET can read text that looks like a date as a date, so this line has to arrive
        // exactly as it was written.
        server.Says("2001", """{ "sessionId": 3, "profileId": "ann", "message": "2026-01-01" }""");
        quiz.SendAnswer(2);
        quiz.SendGameWinContinue();

        Assert.Equal(["2026-01-01"], lines);
        Assert.Equal(["quiz:answer [{\"answer\":2}]", "quiz:newgameready []"], server.Heard);
    }

    /// <summary>
    /// Equal points share a rank and the next one counts everybody before it: after two 50s, 30
    /// gets 3. Whoever has no points gets -1 instead of a place, even if nobody scored.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50, 50, 30, 0 }, new[] { 1, 1, 3, -1 })]
    [InlineData(new[] { 0, 0 }, new[] { -1, -1 })]
    [InlineData(new[] { 40, 30, 30 }, new[] { 1, 2, 2 })]
    public void Players_with_the_same_points_share_a_rank(int[] scores, int[] ranks) =>
        Assert.Equal(ranks, StateGameEnd.Rank([.. scores.Select(score => new PlayerGameScore { Score = score })]));
}
