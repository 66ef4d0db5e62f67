namespace Zephra.Net;

/// <summary>The open connections to rooms.</summary>
public sealed class MultiplayerConnections : IDisposable
{
    private static readonly StaticState<MultiplayerConnections> Current = new(() => new MultiplayerConnections());

    private readonly List<IMultiplayerConnection> connections = [];

    public event Action? ConnectionsChangedEvent;

    public static MultiplayerConnections Instance => Current.Value;

    public T Create<T>(string id)
        where T : IMultiplayerConnection, new()
    {
        var connection = new T();
        connection.Initialize(id);
        connections.Add(connection);
        ConnectionsChangedEvent?.Invoke();
        return connection;
    }

    /// <summary>The open connection with this id, or a new one.</summary>
    public T GetOrCreate<T>(string id)
        where T : IMultiplayerConnection, new() =>
        connections.Find(connection => connection.Id == id) is { } known ? (T)known : Create<T>(id);

    public IMultiplayerConnection[] GetAll() => [.. connections];

    /// <summary>The first connection that is connected, or null.</summary>
    public IMultiplayerConnection? GetFirstActive() => connections.Find(connection => connection.IsConnected());

    /// <summary>Sends a message to the player's current room; does nothing if he is in none.</summary>
    public void SendToFirstActive(ISocketMessage message) => GetFirstActive()?.Send(message);

    public void Remove(IMultiplayerConnection connection)
    {
        connection.Dispose();
        if (connections.Remove(connection))
            ConnectionsChangedEvent?.Invoke();
    }

    public void Dispose()
    {
        foreach (var connection in GetAll())
            connection.Dispose();
        connections.Clear();
    }
}
