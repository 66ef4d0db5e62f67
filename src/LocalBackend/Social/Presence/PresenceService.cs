/*
 * Connects the backend's notifications to the players who are online. One OnlinePlayers object is
 * shared by the notification handlers and by the session of each socket, so an event raised
 * anywhere in the backend finds the right connection. Clients first ask for the server's name and
 * then connect to a path that contains it.
 */
using LocalBackend.Net;

namespace LocalBackend.Social;

/// <summary>Tells clients the address of the presence server, and handles their connections.</summary>
internal sealed class PresenceService : IService
{
    private const string ServerName = "main";

    private readonly SocketIoServer server;

    public PresenceService(Backend backend)
    {
        var players = new OnlinePlayers(backend.Settings.GameId);
        backend.Notifications.Sent += (profileId, eventName, payload) =>
        {
            // Checked for each event, not once at the start.
            if (backend.Settings.KnowsAdditions || !PresenceNews.IsAddition(eventName))
                players.Notify(profileId, eventName, payload);
        };
        backend.Notifications.IsOnline = players.IsOnline;
        backend.Notifications.IsThere = players.IsThere;
        backend.Notifications.AwayChanged += players.SetAway;
        backend.Notifications.Parted += players.Part;
        backend.Notifications.DropRequested += players.Drop;
        backend.Notifications.Expelled += players.Expel;
        server = new SocketIoServer(socket => new PresenceSession(backend, players, socket), backend.Faults);
    }

    public string Id => "presenceservice";

    public void Map(Routes routes)
    {
        routes.Get("/getServer", Access.Anyone, _ => Reply.Text(ServerName));
        // Uses the same constant as the answer of getServer, because the two must agree.
        routes.Raw($"/{ServerName}/socket.io", server.Handle);
    }

    /// <summary>The address without a scheme, because clients add one.</summary>
    public string Endpoint(string serverAddress) => $"{serverAddress[(serverAddress.IndexOf("://", StringComparison.Ordinal) + 3)..]}/{Id}";
}
