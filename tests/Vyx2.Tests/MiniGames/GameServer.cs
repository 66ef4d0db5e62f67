/*
 * Plays the server's end of a mini-game connection in memory. A service adds handlers by event
 * name, Says passes JSON to those with that name before it returns, and Send records what the
 * service tells the server in Heard.
 */
using Newtonsoft.Json;
using Vyx2.MiniGames;
using Zephra.Net;

namespace Vyx2.Tests.MiniGames;

/// <summary>Speaks as the server of a game would, and keeps what it is told.</summary>
internal sealed class GameServer : IMiniGameConnection
{
    private readonly List<(string Name, Action<string> Handle)> handlers = [];

    public event Action? Connecting;

    public List<string> Heard { get; } = [];

    public string Id => "game";

    /// <summary>
    /// Becomes true even when Connect fails, and false only through Dispose, so a test can see
    /// whether a service has let go.
    /// </summary>
    public bool IsOpen { get; private set; }

    /// <summary>Why nobody gets in.</summary>
    public Exception? Failure { get; init; }

    public Task Connect(MultiplayerConnectionInfo info, CancellationToken ct)
    {
        IsOpen = true;
        // Raised before the result is returned, so handlers added here are in place when Connect
        // ends.
        Connecting?.Invoke();
        return Failure is null ? Task.CompletedTask : Task.FromException(Failure);
    }

    public void Says(string name, string json = "{}")
    {
        // The copy lets a handler add or clear handlers while it runs; changing the list during
        // enumeration would throw.
        foreach (var handler in handlers.Where(handler => handler.Name == name).ToArray())
            handler.Handle(json);
    }

    public void AddHandler(string eventName, Action handler) => handlers.Add((eventName, _ => handler()));

    /// <summary>
    /// Each handler gets its own object, and an exception from reading or handling comes out of
    /// Says.
    /// </summary>
    public void AddHandler<T>(string eventName, Action<T> handler) => handlers.Add((eventName, json => handler(JsonConvert.DeserializeObject<T>(json)!)));

    public void ClearHandlers(string eventName) => handlers.RemoveAll(handler => handler.Name == eventName);

    /// <summary>
    /// Serialized at once, so later changes to a payload do not show. No arguments give "[]".
    /// </summary>
    public void Send(string eventName, params object[] payload) => Heard.Add($"{eventName} {JsonConvert.SerializeObject(payload)}");

    public void Send(ISocketMessage message) => Send(message.GetMessageType(), message.MessageToBin()!);

    public void Initialize(string id)
    {
    }

    public bool IsConnected() => IsOpen;

    public bool ContainsUser(string? profileId) => false;

    public void Dispose() => IsOpen = false;
}
