/*
 * Switches the room between a connected and a disconnected state while its scene stays loaded. The
 * Enabled flag of the room controller tells which state holds, so repeated calls do not switch
 * twice. Disabling that controller makes it leave the room, and enabling alone does not enter
 * again, which is why a separate reconnection follows. At most one reconnection is current, and a
 * new one cancels the one before.
 */
using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Disconnects the player from a room that stays loaded, and connects him again.</summary>
public sealed class ChatroomDisconnector : ZephraBehaviour
{
    private UILoadable? spinner;
    private CancellationTokenSource? connectionTokenSource;
    /// <summary>
    /// Remembers whether the sound is muted from here, so that destruction undoes only that.
    /// </summary>
    private bool isMuted;

    public RoomViewer RoomViewer { get; set; } = null!;

    public ChatRoomController ChatroomController { get; set; } = null!;

    public SceneObject CameraController { get; set; } = null!;

    public void DisableChatroom()
    {
        // Comes before the check, so a leftover spinner closes even if the room is already
        // disabled.
        CloseSpinner();
        if (!ChatroomController.Enabled)
            return;

        RoomViewer.SetConnected(false);
        SetMuted(true);
        CameraController.SetActive(false);
        ChatroomController.Enabled = false;
        CancelReconnection();
    }

    public void EnableChatroom()
    {
        if (ChatroomController.Enabled)
            return;

        CameraController.SetActive(true);
        RoomViewer.SetConnected(true);
        SetMuted(false);
        ChatroomController.Enabled = true;
        // Must be set before reconnecting. Without a last request, Reconnect ends at once and
        // closes the spinner it finds in this field.
        spinner = Managers.UIManager.OpenByResourceId<UILoadable>(null, "small_spinner", nameof(UIConfig.FixedLayers.Back));
        ReconnectToRoom();
    }

    public void ReconnectToRoom()
    {
        CancelReconnection();
        connectionTokenSource = new CancellationTokenSource();
        Reconnect(connectionTokenSource.Token).Detach("The room could not be entered again");
    }

    protected override void OnDestroyed()
    {
        CancelReconnection();
        CloseSpinner();

        // The volume setting is shared, so the next room would stay silent.
        if (isMuted && !App.Lifecycle.IsQuitting)
            SetMuted(false);
    }

    private void SetMuted(bool muted) => AudioSettingsController.Instance.SetMixerGroupMuted(VYX2MixerGroupType.Names.ChatRoom, isMuted = muted);

    private async Task Reconnect(CancellationToken token)
    {
        try
        {
            if (LastChatRoomRequest.Value is not null)
                await ChatroomController.ReturnToRoom(token);
        }
        catch (ServiceException)
        {
            // The room itself offers the player to reconnect.
        }
        finally
        {
            // A cancelled attempt leaves the spinner alone, because by then it may belong to the
            // attempt that took its place.
            if (!token.IsCancellationRequested)
                CloseSpinner();
        }
    }

    private void CloseSpinner()
    {
        spinner.OrNull()?.Close();
        spinner = null;
    }

    private void CancelReconnection()
    {
        (var source, connectionTokenSource) = (connectionTokenSource, null);
        source?.Cancel();
        source?.Dispose();
    }
}
