using Zephra.Net;

namespace Zephra.Tests.Net;

/// <summary>A room in which the player is, with the ids of the others.</summary>
internal sealed class OpenRoom : IMultiplayerConnection
{
    public HashSet<string?> Others { get; } = [];

    public string Id { get; private set; } = "";

    public void Initialize(string id) => Id = id;

    public void Send(ISocketMessage message)
    {
    }

    public bool IsConnected() => true;

    public bool ContainsUser(string? profileId) => Others.Contains(profileId);

    public void Dispose()
    {
    }
}
