using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The connection to the server of one game.</summary>
public interface IMiniGameConnection : IMultiplayerConnection
{
    /// <summary>Raised once for each call of <see cref="Connect"/>, when handlers can be added and no message has arrived yet.</summary>
    event Action? Connecting;

    /// <summary>Returns when the server has accepted or refused the player. Fails if the server does neither.</summary>
    Task Connect(MultiplayerConnectionInfo info, CancellationToken ct);

    void AddHandler(string eventName, Action handler);

    /// <summary>Adds a handler that receives the first argument of the event.</summary>
    void AddHandler<T>(string eventName, Action<T> handler);

    void ClearHandlers(string eventName);

    void Send(string eventName, params object[] payload);
}
