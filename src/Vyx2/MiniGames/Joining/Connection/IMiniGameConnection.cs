using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>The way to the server of one game.</summary>
public interface IMiniGameConnection : IMultiplayerConnection
{
    /// <summary>Raised once for each <see cref="Connect"/>, when handlers can be added and nothing has arrived yet.</summary>
    event Action? Connecting;

    /// <summary>Ends when the server has let the player in or refused him, and fails where it does neither.</summary>
    Task Connect(MultiplayerConnectionInfo info, CancellationToken ct);

    void AddHandler(string eventName, Action handler);

    /// <summary>The handler gets the first argument of the event.</summary>
    void AddHandler<T>(string eventName, Action<T> handler);

    void ClearHandlers(string eventName);

    void Send(string eventName, params object[] payload);
}
