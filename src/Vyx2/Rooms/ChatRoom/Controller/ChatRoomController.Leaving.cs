using System.Numerics;
using Vyx2.Analytics;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private Vector3 lastAvatarPosition;
    private AvatarDirection lastAvatarDirection;

    /// <summary>Ends the visit and cancels everything that was started during it.</summary>
    public void RoomLeft()
    {
        (var ended, visit) = (visit, new CancellationTokenSource());
        ended.Cancel();
        ended.Dispose();
        awaitedDestination = null;
        WayBack.ClosePopup();
        LeaveServer();
        actionRunner.CancelAllActions();
    }

    /// <summary>
    /// Saves the player's position, removes all avatars and closes the connection. Unlike <see cref="RoomLeft"/>, it does not cancel an attempt to
    /// enter a room.
    /// </summary>
    public void LeaveServer()
    {
        if (service is not { } left)
            return;

        SavePositionInBackground();
        StopListeningToPlayer();
        ConnectionLost();
        VYX2Analytics.FeatureClosed(left.RoomType ?? "");
        UnsubscribeFromService(left);
        if (left.Connected)
            left.LeaveRoom();
        else
            left.Disconnect();
        (service, myAvatarInTheRoom) = (null, false);
    }

    private void ConnectionLost()
    {
        (lastAvatarPosition, lastAvatarDirection) = (roomViewer.GetAvatarPosition(myAvatarId), roomViewer.GetAvatarDirection(myAvatarId));
        IsActive = false;
        StopPositionSync();
        RemoveOffscreenIndicator();
        PetController.RoomLeft();
        DestroyAllAvatars();
        ForgetCarriables();
    }

    private void Reconnected()
    {
        var player = DataModels.Get<ChatRoomUserData>();
        PetController.SetService(service!);
        service!.RequestAllAvatars();
        service.RequestAllInteractions();
        service.SendGetCarriableInfo();
        service.RequestAvatarSpawn(lastAvatarPosition, player.Mood, lastAvatarDirection, [.. player.Modifiers]);
    }
}
