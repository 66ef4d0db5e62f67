using System.Numerics;
using Vyx2.Analytics;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private const string Front = nameof(UIConfig.FixedLayers.Front);

    private readonly SinglePopup wayBackPopup = new();
    private Vector3 lastAvatarPosition;
    private AvatarDirection lastAvatarDirection;

    /// <summary>Ends the visit: nothing that was begun during it goes on.</summary>
    public void RoomLeft()
    {
        (var ended, visit) = (visit, new CancellationTokenSource());
        ended.Cancel();
        ended.Dispose();
        awaitedDestination = null;
        wayBackPopup.Close();
        LeaveServer();
        actionRunner.CancelAllActions();
    }

    /// <summary>Saves the player's place, empties the room and lets go of its connection, while the way into a room goes on.</summary>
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

    /// <summary>Enters the room again with a new reservation. Where that leads nowhere, the player is offered another try.</summary>
    public async Task ReturnToRoom(CancellationToken token)
    {
        var manager = ChatRoomManager.Instance;
        try
        {
            await manager.ReRequestRoom(LastChatRoomRequest.Value, token);
        }
        finally
        {
            if (!token.IsCancellationRequested && !manager.IsJoining && this.IsAlive() && Enabled && service is null)
                OfferWayBack();
        }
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

    private void ReRequestTheRoom()
    {
        LeaveServer();

        // Whoever waits for the entry deals with its failure.
        if (!isEntering)
            ReturnToRoom(visit.Token).Detach("[ChatRoomController]::ReRequestTheRoom.");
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

        RoomLeft();
        OfferWayBack();
    }

    private void OfferWayBack()
    {
        if (!DataModels.Get<UserSession>().IsLoggedIn() || App.Lifecycle.IsQuitting)
            return;

        wayBackPopup.Open(
            GenericPopupBuilder.Create()
                .WithHeader("VYX2_INACTIVE_HEADER")
                .WithBody("VYX2_INACTIVE_TEXT")
                .WithAcceptButton("VYX2_OK", _ => KickedPopupClicked().Detach("The player did not get back into his room"))
                .Build(),
            Front);
    }

    private async Task KickedPopupClicked()
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(DataModels.Get<UserSession>().CancellationToken, visit.Token);
        var spinner = await ServiceLocator.GetInstance<IViewManager>().OpenSpinner(Front, wanted.Token);
        try
        {
            if (service is not { Connected: true })
                await ReturnToRoom(wanted.Token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "VYX2_SOMETHINGWENTWRONG" });
            throw;
        }
        finally
        {
            spinner.OrNull()?.Close();
        }
    }
}
