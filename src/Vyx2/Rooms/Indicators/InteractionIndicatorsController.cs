/*
 * Turns the events of the RoomViewer into markers and remembers the latest one as current. A click
 * on an object gets its marker at once, whereas a walk over the floor gets one only when the
 * avatar's destination is set. Replace sends the old marker away whenever a new one comes or the
 * avatar stops.
 */
using System.Numerics;
using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Shows a marker where the player has clicked until his avatar arrives there.</summary>
public sealed class InteractionIndicatorsController : ZephraBehaviour
{
    private const float AboveGround = 0.001f;
    private const float ProbeLength = 0.1f;

    private InteractionIndicatorFactory factory = null!;
    private RoomViewer roomViewer = null!;
    private int controlledAvatarId;
    private InteractionIndicatorTweener? current;

    /// <summary>Set from a click on an object until its walk begins, a frame or two later. That walk must not replace the object's marker.</summary>
    private bool isWalkToObjectDue;

    /// <summary>
    /// Needs the factory, which OnAwake opens, so it must not be called earlier.
    /// </summary>
    public void SetControlledAvatarId(int id)
    {
        controlledAvatarId = id;
        factory.SetControlledAvatarId(id);
    }

    public bool IsExit(int objectId) => roomViewer.GetRoomObjectById(objectId)?.InteractionOptions.AllActions().Any(action => action.Type == ActionType.GoToRoom) == true;

    protected override void OnAwake()
    {
        roomViewer = this.Get<RoomViewer>()!;
        factory = Managers.UIManager.Open<InteractionIndicatorFactory>("Main UI", dontDestroy: true);
        factory.Transform.SetParent(roomViewer.Transform, keepWorldPlacement: false);
        roomViewer.ClickedOnInteractiveObject += OnClickedOnObject;
        roomViewer.ClickedOnFloor += OnClickedOnFloor;
        roomViewer.AvatarDestinationSet += OnDestinationSet;
        roomViewer.AvatarStopped += OnAvatarStopped;
    }

    protected override void OnDestroyed()
    {
        roomViewer.ClickedOnInteractiveObject -= OnClickedOnObject;
        roomViewer.ClickedOnFloor -= OnClickedOnFloor;
        roomViewer.AvatarDestinationSet -= OnDestinationSet;
        roomViewer.AvatarStopped -= OnAvatarStopped;
    }

    /// <summary>
    /// The next destination belongs to this click on the floor and must get a marker of its own,
    /// even if a walk to an object was still due.
    /// </summary>
    private void OnClickedOnFloor(RayHit hit) => isWalkToObjectDue = false;

    private void OnClickedOnObject(RayHit hit, int objectId)
    {
        if (!Enabled)
            return;

        Replace(IsExit(objectId) ? factory.ClickedOnExit(hit, roomViewer) : factory.ClickedOnInteractiveObject(hit));
        // Without a walking action there is no walk to wait for, so the flag stays false and the
        // next destination gets its own marker.
        isWalkToObjectDue = roomViewer.GetRoomObjectById(objectId)?.FindWalkingAction(out _) == true;
    }

    private void OnDestinationSet(int avatarId, Vector3 destination)
    {
        if (avatarId != controlledAvatarId)
            return;

        if (isWalkToObjectDue)
        {
            isWalkToObjectDue = false;
            return;
        }

        // Starts slightly above the destination so that the ray does not begin within the floor,
        // and reaches 0.099 below it. If nothing is hit, a made-up hit with an upward normal and
        // no collider stands in.
        var isOnGround = App.Physics.RayCast(new Ray(destination + Vector3.UnitY * AboveGround, -Vector3.UnitY), out var ground, ProbeLength);
        Replace(factory.ClickedOnGround(isOnGround ? ground : new RayHit(null!, destination, Vector3.UnitY, 0f)));
    }

    private void OnAvatarStopped(int avatarId)
    {
        // While a walk to an object is due, a stop can only end an earlier walk, so the new marker
        // stays.
        if (avatarId == controlledAvatarId && !isWalkToObjectDue)
            Replace(null);
    }

    private void Replace(InteractionIndicatorTweener? next)
    {
        // The old marker may have destroyed itself already, once its slow shrinking was over.
        current.OrNull()?.Disappear();
        current = next;
    }
}
