namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private WayBack WayBack => field ??= new WayBack(EnterAgain, IsOutside, () => visit.Token);

    /// <summary>
    /// Enters the room again with a new reservation. If that takes long or fails, the player is told that the connection is lost. Cancelled when he
    /// leaves or furnishes the room.
    /// </summary>
    public async Task ReturnToRoom(CancellationToken token)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(token, visit.Token);
        await WayBack.Go(wanted.Token);
    }

    private static Task EnterAgain(CancellationToken token) => ChatRoomManager.Instance.ReRequestRoom(LastChatRoomRequest.Value, token);

    private bool IsOutside() => this.IsAlive() && Enabled && service is null && !ChatRoomManager.Instance.IsJoining && !Managers.SceneManager.IsChanging;

    private void ReRequestTheRoom()
    {
        LeaveServer();

        // If the player is still entering the room, the caller of that method handles the failure.
        if (!isEntering)
            ReturnToRoom(visit.Token).Detach("The room could not be entered again after the line was lost");
    }

    private void DisconnectFromServer(bool manualDisconnect)
    {
        if (manualDisconnect)
            return;

        if (isEntering)
        {
            LeaveServer();
            return;
        }

        var (wasSentAway, wasIdle) = (service is { WasSentAway: true }, service is { WasWarned: true });
        RoomLeft();
        WayBack.OnConnectionEnded(wasSentAway, wasIdle);
    }
}
