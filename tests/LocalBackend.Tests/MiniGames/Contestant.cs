using System.Diagnostics;
using System.Threading.Channels;
using Newtonsoft.Json.Linq;
using Plays;
using SocketIOClient;
using SocketIOClient.Common;

namespace LocalBackend.Tests.MiniGames;

/// <summary>A player in a game, who keeps all that he hears there.</summary>
internal sealed class Contestant : IAsyncDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly Channel<(string Name, JToken? Content)> inbox = Channel.CreateUnbounded<(string, JToken?)>();
    private readonly TaskCompletionSource disconnected = new();
    private readonly TaskCompletionSource pinged = new();
    private readonly SocketIO socket;

    private Contestant(PlayerClient client, string address, string token)
    {
        Client = client;

        // The library takes a path in the address for a namespace.
        socket = new SocketIO(new Uri(new Uri(address), "/"), new SocketIOOptions
        {
            EIO = EngineIO.V4,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
            Path = new Uri(address).AbsolutePath + "/socket.io",
            Auth = new { jwt = token, culture = "en-GB" },
        });
        socket.OnAny((name, message) =>
        {
            inbox.Writer.TryWrite((name, JArray.Parse(message.RawText).ElementAtOrDefault(1)));
            return Task.CompletedTask;
        });
        socket.OnPing += (_, _) => pinged.TrySetResult();
        socket.OnDisconnected += (_, _) => disconnected.TrySetResult();
    }

    public PlayerClient Client { get; }

    public Task Disconnected => disconnected.Task.WaitAsync(Patience);

    /// <summary>A delay with which games hardly go on by themselves, so that they wait for a test on a busy machine.</summary>
    public static Func<TimeSpan> Slowness()
    {
        var start = Stopwatch.GetTimestamp();
        return () => Stopwatch.GetElapsedTime(start) * 0.99;
    }

    public static async Task<Answer> Reserve(LocalBackendServer backend, PlayerClient client, string game, string? roomId = null) =>
        await client.Post("matchmaker", $"/v1/games/{backend.Settings.GameId}/reservations/", new JObject
        {
            ["joinType"] = roomId is null ? "FindRoomByType" : "JoinInstance",
            ["roomType"] = game,
            ["roomInstanceId"] = roomId,
            ["parameters"] = new JObject { ["LoadMode"] = "Asset", ["Level"] = "", ["Version"] = "1" },
        });

    public static async Task<Contestant> Connect(PlayerClient client, string address, string? token = null)
    {
        var contestant = new Contestant(client, address, token ?? client.AccessToken);
        await contestant.socket.ConnectAsync().WaitAsync(Patience);
        return contestant;
    }

    /// <summary>Somebody who has taken a place.</summary>
    public static async Task<Contestant> Join(LocalBackendServer backend, PlayerClient client, string game, SlowLine? line = null)
    {
        var address = new Uri((string)(await Reserve(backend, client, game)).Json["hostUrl"]!);
        var contestant = await Connect(client, new Uri(new Uri(line?.Address ?? backend.Address), address.PathAndQuery).ToString());
        await contestant.Says("1000");
        Assert.True((bool)(await contestant.Hears("2000"))["success"]!);
        return contestant;
    }

    /// <summary>
    /// Moves the clock once the game has planned its next step, which it may do just after what the players have heard. Nobody falls asleep over it.
    /// </summary>
    public static async Task LetTimePass(BackendControl control, IEnumerable<Contestant> players, double seconds)
    {
        foreach (var player in players)
            await player.IsHeard();
        control.AdvanceClock(TimeSpan.FromSeconds(seconds));
    }

    public Task Says(string name, object? argument = null) => argument is null ? socket.EmitAsync(name) : socket.EmitAsync(name, [argument]);

    /// <summary>Ends when the backend has dealt with all that he has said, and knows that he is awake.</summary>
    public async Task IsHeard()
    {
        var heard = new TaskCompletionSource();
        await socket.EmitAsync("client:active", [], _ =>
        {
            heard.SetResult();
            return Task.CompletedTask;
        });
        await heard.Task.WaitAsync(Patience);
    }

    /// <summary>Ends when the backend knows how long his line takes.</summary>
    public async Task IsPinged()
    {
        await pinged.Task.WaitAsync(Patience);
        await IsHeard();
    }

    /// <summary>The content of the next message of that name; what comes before it is forgotten.</summary>
    public async Task<JToken> Hears(string name, Func<JToken, bool>? which = null)
    {
        while (true)
        {
            var (heard, content) = await inbox.Reader.ReadAsync().AsTask().WaitAsync(Patience);
            if (heard == name && which?.Invoke(content!) != false)
                return content!;
        }
    }

    public Task<JToken> Sees(string state) => Hears("game:state", news => (string?)news["newState"] == state);

    /// <summary>All that has arrived by now.</summary>
    public List<string> HasHeard()
    {
        List<string> names = [];
        while (inbox.Reader.TryRead(out var message))
            names.Add(message.Name);
        return names;
    }

    public Task Leave() => socket.DisconnectAsync();

    public async ValueTask DisposeAsync()
    {
        await socket.DisconnectAsync();
        socket.Dispose();
    }
}
