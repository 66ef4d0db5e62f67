using System.Text.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Net;

/// <summary>
/// A connection on which each message is an event by a name of its own, and whose connect proves who the player is. It reports on
/// the main thread, in order, and not at all once it is closed. What becomes of the socket comes as an event too.
/// </summary>
public sealed class EventSocket
{
    public const string Connected = "connect";
    public const string Disconnected = "disconnect";

    /// <summary>The server has ended the connection; <see cref="Disconnected"/> follows.</summary>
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

    /// <param name="address">With the path of the server.</param>
    /// <param name="getAuthentication">Asked anew for each attempt to connect.</param>
    public EventSocket(Uri address, Func<object> getAuthentication) => (this.address, this.getAuthentication) = (address, getAuthentication);

    /// <summary>The handler gets the first argument of the event.</summary>
    public void On(string name, Action<JToken?> handle) => handlers.Add((name, handle, IsOneShot: false));

    public void Once(string name, Action<JToken?> handle) => handlers.Add((name, handle, IsOneShot: true));

    public void Off(string name) => handlers.RemoveAll(handler => handler.Name == name);

    public void Emit(string name, params IReadOnlyList<object?> arguments) => link?.Emit(name, decoder.Encode(arguments));

    /// <summary>Tries several times until it is open, and never again after that.</summary>
    public void Open() => Connect().Detach("A socket was not opened");

    public void Close()
    {
        closed.Cancel();
        link?.Close();
        link = null;
    }

    /// <summary>Written by our own rules, for the library has others.</summary>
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
