/*
 * Connects player input to a ChatroomCameraMan, which does the actual following. SetMainTarget
 * places the camera on the avatar and enables this component. A click goes to the room viewer
 * first and then resumes following, while a drag or zoom ends it. Focus events, also raised for
 * off-screen indicators, send the camera to another target with a tween of their own.
 */
using Vyx2.Hud;

namespace Vyx2.Rooms;

/// <summary>The orthographic camera of a room. After each click it follows the player's avatar until he drags or zooms.</summary>
public sealed class ChatroomCameraController : CameraControllerBase
{
    private RoomViewer roomViewer = null!;

    private ChatroomCameraMan ChatroomCameraMan => (ChatroomCameraMan)CameraMan;

    public void SetCotrolledAvatarId(int id)
    {
        // Stored even if the room viewer has no transform for this avatar. The target then stays
        // as it was.
        ChatroomCameraMan.SetControlledAvatarId(id);
        if (roomViewer.GetAvatarTransform(id) is { } avatar)
            SetMainTarget(avatar);
    }

    public void SetMainTarget(Transform target)
    {
        ChatroomCameraMan.SetMainTarget(target);
        CameraMan.ApplyBounds();
        Enabled = true;
    }

    public void StopFollowingTarget() => ChatroomCameraMan.StopFollowingTarget();

    protected override void OnAwake()
    {
        base.OnAwake();
        roomViewer = this.Get<RoomViewer>()!;
        ClickCallback = roomViewer.HandleInputAction;
        roomViewer.ClickedOnAvatar += OnClickedOnAvatar;
        OnFocusEvent += ChatroomCameraMan.StartFollowingAlternativeTargetFastly;
        this.Listen<OffScreenIndicatorEvent>(OnIndicatorEvent);
        // Stays off until SetMainTarget has given the camera a target.
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        roomViewer.ClickedOnAvatar -= OnClickedOnAvatar;
        OnFocusEvent = null;
        base.OnDestroyed();
    }

    protected override bool IsSlidingPreventingClick() => WasSlidingWhenMousedDown;

    protected override void OnStartedDragging() => StopFollowingTarget();

    protected override void OnStartedZooming() => StopFollowingTarget();

    protected override void HandleClick()
    {
        base.HandleClick();
        ChatroomCameraMan.StartFollowingMainTarget();
    }

    /// <summary>
    /// Without a target the camera stands still until a later call names one.
    /// </summary>
    private void OnClickedOnAvatar(int avatarId) => ChatroomCameraMan.StartFollowingAlternativeTargetSlowly(null);

    private void OnIndicatorEvent(OffScreenIndicatorEvent e)
    {
        if (e.Target.IsAlive())
            OnFocusEvent?.Invoke(e.Target);
    }
}
