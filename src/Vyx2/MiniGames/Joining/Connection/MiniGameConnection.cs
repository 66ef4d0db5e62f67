/*
 * Turns the exchange of messages on a socket into one join that can be awaited. Connect renews the
 * access token, opens a new socket and waits for the task in joining. The connection's own
 * handlers complete that task when the room answers, and make it fail on a refused token, a
 * disconnect or a timeout. Callers add their handlers during Connecting, because each Connect
 * makes a new socket. A refused room also completes the task, so callers must read the RoomJoined
 * message to learn the outcome.
 */
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Net;

namespace Vyx2.MiniGames;

/// <summary>Connects to a game in which a place is reserved, and keeps a list of its players.</summary>
public sealed class MiniGameConnection : IMiniGameConnection
{
    private const string SocketPath = "socket.io";
    private const double LongestJoin = 10;

    private readonly List<string?> users = [];
    private TaskCompletionSource<bool>? joining;
    private EventSocket? socket;
    private bool isDisposed;

    public event Action? Connecting;

    public string Id { get; private set; } = "";

    public void Initialize(string id) => Id = id;

    /// <summary>Whether the server has answered the request to join. A refusal counts too.</summary>
    public bool IsConnected() => joining is { Task.IsCompletedSuccessfully: true } && !isDisposed;

    public bool ContainsUser(string? profileId) => users.Contains(profileId);

    public async Task Connect(MultiplayerConnectionInfo info, CancellationToken ct)
    {
        // Ends an earlier Connect that still waits; a join that has already finished is not
        // affected.
        joining?.TrySetCanceled(CancellationToken.None);

        // The code that waits for this task must run after all handlers of the server's answer.
        var join = joining = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        // Must come before the socket opens, because Authenticate reads the token from the
        // session.
        if (!await Services.LoginService.RenewAuthenticationIfExpired(ct))
            throw new MiniGameConnectionException("Unable to secure a valid access token");
        // Dispose may have run during the renewal, and a socket opened now would outlive it.
        if (isDisposed)
            throw new OperationCanceledException();

        // Ends only the waiting; the socket stays open until Dispose or the next Connect closes
        // it.
        await using var cancellation = ct.Register(() => join.TrySetCanceled(ct));
        socket?.Close();
        socket = new EventSocket(AddressOf(info.ServerUrl ?? ""), Authenticate);
        AddOwnHandlers(socket, join);
        socket.Open();
        Connecting?.Invoke();
        await join.Task;
    }

    /// <summary>
    /// Without a socket the handler is dropped silently, so add it during Connecting or later.
    /// </summary>
    public void AddHandler(string eventName, Action handler) => socket?.On(eventName, _ => handler());

    public void AddHandler<T>(string eventName, Action<T> handler) => socket?.On(eventName, argument => handler(Read<T>(argument)));

    public void ClearHandlers(string eventName) => socket?.Off(eventName);

    public void Send(string eventName, params object[] payload) => socket?.Emit(eventName, payload);

    public void Send(ISocketMessage message) => socket?.Emit(message.GetMessageType(), message.MessageToBin());

    /// <summary>Closes the socket, by which the server recognises that the player has left.</summary>
    public void Dispose()
    {
        users.Clear();
        isDisposed = true;
        socket?.Close();
        joining?.TrySetCanceled(CancellationToken.None);
    }

    private static AuthenticatePayload Authenticate()
    {
        var session = DataModels.Get<UserSession>();
        return new AuthenticatePayload(session.Token?.AccessToken, session.Profile?.Culture);
    }

    /// <summary>
    /// Trims trailing slashes so that just one precedes the path. An empty address leaves
    /// "/socket.io", which some platforms parse as an absolute file path, hence the check of
    /// IsFile.
    /// </summary>
    private static Uri AddressOf(string serverUrl) => Uri.TryCreate(serverUrl.TrimEnd('/') + '/' + SocketPath, UriKind.Absolute, out var address) && !address.IsFile
        ? address
        : throw new ArgumentException("Attempting to create socket connection with invalid url:\n" + serverUrl, nameof(serverUrl));

    /// <summary>
    /// An argument that is neither object nor array is read as an empty object. A missing
    /// authentication answer thus has IsAuthenticated false and makes the join fail.
    /// </summary>
    private static T Read<T>(JToken? argument) => (argument as JContainer ?? new JObject()).ToObject<T>()!;

    /// <summary>
    /// Runs from the moment the socket connects, not from the call of Connect. If the join ended
    /// first, Fail changes nothing, because it only tries to set the exception.
    /// </summary>
    private static async Task EndInTime(TaskCompletionSource<bool> join)
    {
        await Task.WhenAny(join.Task, App.Loop.RealSeconds(LongestJoin));
        Fail(join, "Connection timeout!");
    }

    private static void Fail(TaskCompletionSource<bool> join, string reason) => join.TrySetException(new MiniGameConnectionException(reason));

    private void AddOwnHandlers(EventSocket opened, TaskCompletionSource<bool> join)
    {
        opened.Once(EventSocket.Connected, _ =>
        {
            opened.Emit(MultiplayerMessageType.RoomJoin);
            EndInTime(join).Detach("A server was given longer than it may take");
        });
        opened.Once(EventSocket.ReconnectFailed, _ => Fail(join, "Connection timeout!"));
        opened.Once(EventSocket.Disconnected, _ => Fail(join, "Disconnected before joining room"));
        opened.Once(MultiplayerMessageType.AuthenticateResponse, argument =>
        {
            var answer = Read<AuthenticatedPayload>(argument);
            // Success needs no action here, because the join ends only with the RoomJoined
            // message.
            if (!answer.IsAuthenticated)
                Fail(join, $"Failed to authenticate: {answer.ErrorReason}");
        });
        opened.Once(MiniGameEvent.RoomJoined, argument =>
        {
            var room = Read<RoomJoinedPayload>(argument);
            users.Add(room.ProfileId);
            users.AddRange(room.OtherUsers?.Select(user => user.ProfileId) ?? []);
            join.TrySetResult(room.Success);
        });
        opened.On(MiniGameEvent.OtherUserJoined, argument => users.Add(Read<UserEventPayload>(argument).ProfileId));
        // Removes one entry only, so a profile that joined twice stays listed until it has left
        // twice.
        opened.On(MiniGameEvent.OtherUserLeft, argument => users.Remove(Read<UserEventPayload>(argument).ProfileId));
    }
}
