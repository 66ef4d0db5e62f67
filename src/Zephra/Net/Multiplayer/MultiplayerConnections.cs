namespace Zephra.Net;

/// <summary>The open connections to rooms.</summary>
public sealed class MultiplayerConnections
{
    private static readonly StaticState<MultiplayerConnections> Current = new(() => new MultiplayerConnections());

    private readonly List<(string Id, IMultiplayerConnection Connection)> connections = [];

    public static MultiplayerConnections Instance => Current.Value;

    public T Create<T>(string id)
        where T : IMultiplayerConnection, new()
    {
        var connection = new T();
        connection.Initialize(id);
        connections.Add((id, connection));
        return connection;
    }

    /// <summary>The open connection with that id, or a new one.</summary>
    public T GetOrCreate<T>(string id)
        where T : IMultiplayerConnection, new() =>
        connections.Where(entry => entry.Id == id).Select(entry => entry.Connection).OfType<T>().FirstOrDefault() ?? Create<T>(id);

    public IMultiplayerConnection[] GetAll() => [.. connections.Select(entry => entry.Connection)];

    /// <summary>The first one that is connected, or null.</summary>
    public IMultiplayerConnection? GetFirstActive() => connections.Find(entry => entry.Connection.IsConnected()).Connection;
}
