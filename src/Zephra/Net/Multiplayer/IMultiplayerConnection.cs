namespace Zephra.Net;

public interface IMultiplayerConnection : IDisposable
{
    string Id { get; }

    void Initialize(string id);

    bool IsConnected();

    /// <summary>Whether the player with this profile id is in the same room.</summary>
    bool ContainsUser(string? profileId);

    void Send(ISocketMessage message);
}
