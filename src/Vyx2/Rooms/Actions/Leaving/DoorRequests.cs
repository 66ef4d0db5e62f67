namespace Vyx2.Rooms;

/// <summary>The request for a place in another room that is under way, and the last answer. All doors share them.</summary>
internal sealed class DoorRequests
{
    private const double SecondsToCache = 10;

    private static readonly StaticState<DoorRequests> Current = new(() => new DoorRequests());

    private Task<JoinChatRoomResponse>? requestInProgress;
    private string? lastRequestRoom;
    private CancellationTokenSource? lastRequestCTR;
    private JoinChatRoomResponse? lastResponse;
    private double lastResponseTime;

    public static DoorRequests Instance => Current.Value;

    public bool WasJustRefused(string? room) =>
        lastResponse is { ProfileNotAllowed: true } && lastResponse.ResourceName == room && App.Clock.RealTime - lastResponseTime < SecondsToCache;

    /// <summary>Asks for a place in a room, and offers nothing if it is refused. A running request for the same room is shared; one for another room is cancelled.</summary>
    public Task<JoinChatRoomResponse> Ask(string? room)
    {
        if (requestInProgress is { IsCompleted: false } && lastRequestRoom == room)
            return requestInProgress;

        lastRequestCTR?.Cancel();
        lastRequestCTR?.Dispose();
        (lastRequestCTR, lastRequestRoom) = (new CancellationTokenSource(), room);
        return requestInProgress = Send(room, lastRequestCTR.Token);
    }

    private async Task<JoinChatRoomResponse> Send(string? room, CancellationToken token)
    {
        var response = await ChatRoomManager.Instance.SendRequest(new JoinChatRoomRequest { LoadMode = LoadMode.Asset, ResourceName = room }, token, offersVip: false);
        (lastResponse, lastResponseTime) = (response, App.Clock.RealTime);
        return response;
    }
}
