/*
 * Creates connections of any suitable type and lists them in order of creation, so GetFirstActive
 * prefers the oldest one that is connected.
 */
namespace Zephra.Multiplayer;

/// <summary>The open connections to rooms.</summary>
public sealed class MultiplayerConnections
{
    private static readonly StaticState<MultiplayerConnections> Current = new(() => new MultiplayerConnections());

    private readonly List<IMultiplayerConnection> connections = [];

    public static MultiplayerConnections Instance => Current.Value;

    public T Create<T>(string id)
        where T : IMultiplayerConnection, new()
    {
        var connection = new T();
        // Runs before the connection is listed, so one that throws here never appears in GetAll.
        connection.Initialize(id);
        connections.Add(connection);
        return connection;
    }

    /// <summary>
    /// A copy, so callers can loop over it while Create adds more.
    /// </summary>
    public IMultiplayerConnection[] GetAll() => [.. connections];

    /// <summary>The first one that is connected, or null.</summary>
    public IMultiplayerConnection? GetFirstActive() => connections.Find(connection => connection.IsConnected());
}
