using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>Connects to a room's server. After each refusal it tries again with a new reservation, after a pause that outlasts a short break of the line.</summary>
public sealed class ConnectToGameServerSequence(MultiplayerConnectionInfo? connectionInfo)
{
    public const int MaxRetries = 3;

    /// <summary>The connection of the latest attempt.</summary>
    public ChatRoomService? Service { get; private set; }

    /// <summary>Whether the match-maker has refused a new reservation.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>When the latest attempt has taken too long. Each has its whole time, also where the line is slow and the first ones were too short.</summary>
    public double Deadline { get; private set; }

    public async Task<bool> Execute(CancellationToken token)
    {
        for (var retries = 0; !await Connect(token); retries++)
        {
            if (retries == MaxRetries || LastChatRoomRequest.Value is not { } request)
                return false;

            await Retry.Pause(retries, token);
            var response = await ChatRoomManager.Instance.SendRequest(request, token);
            (connectionInfo, IsRefused) = (response.ConnectionInfo, response is { IsAnswered: true, Suceeded: false });
        }

        return true;
    }

    private async Task<bool> Connect(CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        Deadline = App.Clock.RealTime + ChatRoomManager.Instance.Patience;
        if (connectionInfo is null)
            return false;

        var service = Service = new ChatRoomService();
        var hasEnded = false;
        service.OnConnectionFailed += () => hasEnded = true;
        service.OnDisconnected += _ => hasEnded = true;
        service.Connect(connectionInfo);
        try
        {
            await App.Loop.Until(() => service.JoinedRoom || hasEnded || App.Clock.RealTime > Deadline, token);
        }
        finally
        {
            if (hasEnded || !service.JoinedRoom || token.IsCancellationRequested)
                service.Disconnect();
        }

        return service.JoinedRoom;
    }
}
