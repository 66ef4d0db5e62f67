namespace Zephra.Net;

/// <summary>The connection to a room.</summary>
public class MultiplayerConnection : IMultiplayerConnection
{
    public MultiplayerConnectionInfo? ConnectionInfo { get; set; }

    public void Initialize(string id)
    {
    }

    public virtual bool IsConnected() => false;

    public virtual bool ContainsUser(string? profileId) => false;

    /// <summary>Whether the player is in the room now.</summary>
    public virtual Task<bool> ConnectAndJoin(MultiplayerConnectionInfo info)
    {
        ConnectionInfo = info;
        return Task.FromResult(false);
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
