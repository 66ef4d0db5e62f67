using System.Text.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>
/// A socket whose messages are named events, and which authenticates the player while it connects. Its changes of state are raised as
/// events too. All handlers run on the main thread, in order, and never after <see cref="Close"/>.
/// </summary>
public sealed class EventSocket
{
    public const string Connected = "connect";
    public const string Disconnected = "disconnect";

    /// <summary>Raised if the server ended the connection; <see cref="Disconnected"/> follows.</summary>
    public const string SentAway = "sent_away";

    public const string Error = "error";
    public const string ReconnectFailed = "reconnect_failed";

    private const int Attempts = 4;

    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(10);

    private readonly SocketPacketDecoder decoder = new();
    private readonly List<(string Name, Action<JToken?> Handle, bool IsOneShot)> handlers = [];
    private readonly Uri address;
    private readonly Func<object> getAuthentication;
    private readonly CancellationTokenSource closed = new();
    private SocketLink? link;

    /// <param name="address">The server's address, including the path.</param>
    /// <param name="getAuthentication">Called for each attempt to connect.</param>
    public EventSocket(Uri address, Func<object> getAuthentication) => (this.address, this.getAuthentication) = (address, getAuthentication);

    /// <summary>Registers a handler; it receives the event's first argument.</summary>
    public void On(string name, Action<JToken?> handle) => handlers.Add((name, handle, IsOneShot: false));

    public void Once(string name, Action<JToken?> handle) => handlers.Add((name, handle, IsOneShot: true));

    public void Off(string name) => handlers.RemoveAll(handler => handler.Name == name);

    public void Emit(string name, params IReadOnlyList<object?> arguments) => link?.Emit(name, decoder.Encode(arguments));

    /// <summary>Tries several times to connect. After a successful connection has ended, the socket does not reconnect.</summary>
    public void Open() => Connect().Detach("A socket was not opened");

    public void Close()
    {
        closed.Cancel();
        link?.Close();
        link = null;
    }

    /// <summary>Serialises the authentication with our own JSON settings, because those of the socket library differ.</summary>
    private JsonElement Authenticate() => JsonSerializer.Deserialize<JsonElement>(decoder.Encode([getAuthentication()]))[0];

    private async Task Connect()
    {
        var loop = App.Loop;
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            if (attempt > 0)
                await loop.RealSeconds(SocketClient.DelayAfter(attempt - 1), closed.Token);

            var hasOpened = false;
            var fresh = link = new SocketLink(address, Timeout, Authenticate());
            var end = new TaskCompletionSource();
            _ = Task.Run(async () =>
            {
                await fresh.Run(
                    () => Post(() =>
                    {
                        hasOpened = true;
                        Raise(Connected, null);
                    }),
                    packet => Post(() => Raise(packet.EventName, decoder.Decode(packet.Json) is [_, { } argument, ..] ? argument : null)),
                    _ => Post(() => Raise(Error, null)),
                    closed.Token);
                loop.Post(end.SetResult);
            });
            await end.Task;
            if (closed.IsCancellationRequested)
                return;

            link = null;
            if (hasOpened)
            {
                if (fresh.WasSentAway)
                    Raise(SentAway, null);
                Raise(Disconnected, null);
                return;
            }
        }

        Raise(ReconnectFailed, null);

        void Post(Action report) => loop.Post(() =>
        {
            if (!closed.IsCancellationRequested)
                report();
        });
    }

    private void Raise(string name, JToken? argument)
    {
        foreach (var handler in handlers.Where(handler => handler.Name == name).ToArray())
        {
            if (handler.IsOneShot)
                handlers.Remove(handler);
            try
            {
                handler.Handle(argument);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
