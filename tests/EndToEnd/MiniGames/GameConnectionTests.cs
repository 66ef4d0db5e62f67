/*
 * Connects mini-game clients to a room reserved at the test's own backend. One reservation is used
 * twice to show that its place is given once, and then a bad token and a bad address are tried.
 * Answers to joining arrive through a handler, while failures to connect arrive as exceptions from
 * Connect.
 */
using EndToEnd.Net;
using Vyx2.MiniGames;
using Zephra.Net;
using Zephra.Rooms;

namespace EndToEnd.MiniGames;

public sealed class GameConnectionTests : IDisposable
{
    private readonly SignedInPlayer anna = new("anna");

    public void Dispose() => anna.Dispose();

    [Fact]
    public void A_place_is_taken_with_the_players_token_and_only_once()
    {
        var room = Reserve();
        var first = MultiplayerConnections.Instance.GetOrCreate<MiniGameConnection>("first");
        var joins = new List<bool>();
        // The handler is added while the connection is being made, so that it is there before the
        // answer to joining can come.
        first.Connecting += () => first.AddHandler<RoomJoinedPayload>(MiniGameEvent.RoomJoined, answer => joins.Add(answer.Success));
        Finish(Connect(first, room));
        Assert.True(first.IsConnected());
        Assert.True(first.ContainsUser(anna.ProfileId));
        Assert.Same(first, MultiplayerConnections.Instance.GetFirstActive());

        // A refusal is an answer as well.
        var second = new MiniGameConnection();
        second.Connecting += () => second.AddHandler<RoomJoinedPayload>(MiniGameEvent.RoomJoined, answer => joins.Add(answer.Success));
        Finish(Connect(second, room));
        Assert.Equal([true, false], joins);
        second.Dispose();

        // Spoils the token in the shared session, so connections made from here on are refused;
        // the first one is already open and stays so.
        anna.Session.Token!.AccessToken = "nonsense";
        Assert.Equal("Failed to authenticate: TokenExpired", Assert.Throws<MiniGameConnectionException>(() => Finish(Connect(new MiniGameConnection(), room))).Message);
        Assert.Equal("serverUrl", Assert.Throws<ArgumentException>(() => Finish(Connect(new MiniGameConnection(), new() { ServerUrl = "here" }))).ParamName);

        MultiplayerConnections.Instance.Remove(first);
        Assert.False(first.IsConnected());
    }

    private static async Task<bool> Connect(MiniGameConnection connection, MultiplayerConnectionInfo room)
    {
        // Returns true only because Finish needs a task with a result.
        await connection.Connect(room, CancellationToken.None);
        return true;
    }

    private MultiplayerConnectionInfo Reserve() =>
        Finish(Services.MatchMakerService.GetReservationForAssetRoom("quiz", "", "1", CancellationToken.None))!.ConnectionInfo!;
}
