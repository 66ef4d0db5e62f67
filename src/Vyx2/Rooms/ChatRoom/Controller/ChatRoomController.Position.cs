/*
 * Stores the place of the player's avatar in his profile attributes. Entering, leaving, pausing,
 * losing focus and closing lead to SavePositionInBackground, which runs SaveMyPosition with its
 * exceptions logged. LeaveServer must save before it calls ConnectionLost, which clears IsActive
 * and removes the avatars that the position is read from.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Core;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    /// <summary>Saves the player's position, so that he can come back to it. Failures are not shown to him.</summary>
    public async Task TrySaveMyPosition()
    {
        try
        {
            await SaveMyPosition(CancellationToken.None);
        }
        catch (Exception e)
        {
            Log.Info($"The player's place was not saved: {e.Message}");
        }
    }

    public async Task SaveMyPosition(CancellationToken token)
    {
        if (!IsActive || !Current.IsSignedIn || MyProfile.Instance is not { HasAttributes: true, Attributes: { } attributes }
            || roomViewer.GetNavMeshAgent(myAvatarId).OrNull() is not { } agent)
            return;

        var saved = DataModels.Get<ChatRoomUserData>().ChatRoomPositionData;
        saved.Seat = actionRunner.SeatInUse;
        var version = DataModels.Get<RemoteConfigData>().RoomVersion;
        // The comparison counts only if the profile is already saved. Otherwise an unchanged place
        // is written as well.
        if (MyProfile.Instance.IsSaved && ShouldSkipPositionUpdate(attributes, agent.Transform.Position, version))
            return;

        (saved.Position, saved.Direction) = (agent.Transform.Position, roomViewer.GetAvatarDirection(myAvatarId));
        saved.RoomType = CurrentRoomType;
        saved.LoadMode = CurrentLoadMode;
        saved.RoomsVersion = version;
        attributes.SetChatroomPositionData(saved);
        await MyProfile.Instance.SaveAttributesAdditionalData(token);
        Log.Info(FormattableString.Invariant($"Saved the place {saved.Position.X:0.0} {saved.Position.Z:0.0}"));
    }

    /// <summary>
    /// Standing still is not enough to skip: the same spot under another room type or rooms version
    /// is saved again, as is a first position with nothing stored.
    /// </summary>
    public bool ShouldSkipPositionUpdate(VYX2ProfileAttributes attributes, Vector3 targetPosition, string version) =>
        attributes.ChatRoomPositionData is { } saved && Maths.Same(saved.Position, targetPosition) && saved.RoomType == CurrentRoomType && saved.RoomsVersion == version;

    private void SavePositionInBackground()
    {
        // The save runs synchronously up to its first real wait, so the position has been read
        // before the caller goes on to remove avatars.
        if (!App.Lifecycle.IsQuitting)
            App.Lifecycle.FinishBeforeQuit(TrySaveMyPosition());
    }

    private void ListenToProgram()
    {
        App.Lifecycle.FocusChanged += OnFocusChanged;
        App.Lifecycle.PauseChanged += OnPauseChanged;
        App.Lifecycle.Closing += SavePositionInBackground;
    }

    private void StopListeningToProgram()
    {
        // Must mirror ListenToProgram, or the lifecycle would keep calling this controller.
        App.Lifecycle.FocusChanged -= OnFocusChanged;
        App.Lifecycle.PauseChanged -= OnPauseChanged;
        App.Lifecycle.Closing -= SavePositionInBackground;
    }

    /// <summary>
    /// Losing the focus counts as a pause. If both events come, a saved and unchanged place is
    /// skipped the second time.
    /// </summary>
    private void OnFocusChanged(bool hasFocus) => OnPauseChanged(!hasFocus);

    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
            SavePositionInBackground();
    }
}
