namespace Zephra.Net;

public interface IMultiplayerConnection : IDisposable
{
    void Initialize(string id);

    bool IsConnected();

    /// <summary>Whether a player is in the same room.</summary>
    bool ContainsUser(string? profileId);
}
