using System.Numerics;

namespace Vyx2.Rooms;

public sealed class WalkToCoordinatesHandler : ActionHandler<WalkToCoordinatesAction>
{
    /// <summary>
    /// Squared distance within which a seat counts as reached. Allows every square beside the seat, even if a table blocks the front.
    /// </summary>
    private const float ReachSquared = 1.1f;

    private const float LeastSlide = 0.02f;
    private const float SlideSecondsPerUnit = 0.5f;

    /// <summary>Raised when the walk has ended too far from the destination. The action then never finishes.</summary>
    public event Action<WalkToCoordinatesHandler>? FailedToReachDestination;

    public Vector3 Destination { get; set; }

    public int AvatarId => avatarId;

    public int PropId => propId;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        Destination = this.action.SpotFor(roomViewer.GetRoomObjectById(propId)!, avatarId);
    }

    protected override void Act()
    {
        // The next walk ends this one at once, and must not look like its failure.
        StopWithAvatarActions();
        if (!HasPlaceToHimself())
            Destination = StandingPlace.BesideOthers(roomViewer, Destination, avatarId);
        roomViewer.Get<AvatarMover>()!.WalkTo(avatarId, Destination, OnDestinationReached);
    }

    /// <summary>
    /// Whether only one avatar can use the prop, as with a seat. Then it goes exactly to the destination instead of standing beside others.
    /// </summary>
    private bool HasPlaceToHimself() =>
        roomViewer.GetRoomObjectById(propId) is { MaxUsers: 1, Local: false } prop
        && !prop.InteractionOptions.Any(option => option is { FreePropWhenDone: true, Actions: { } actions } && actions.Contains(action));

    private void OnDestinationReached()
    {
        if (Stopped)
            return;

        if (Vector3.DistanceSquared(roomViewer.GetAvatarPosition(avatarId), Destination) >= ReachSquared)
        {
            FailedToReachDestination?.Invoke(this);
            return;
        }

        Slide().Detach("An avatar did not settle at a prop");
        Finish();
    }

    /// <summary>Slides the avatar from the nearest walkable place onto the seat, which itself cannot be walked on.</summary>
    private async Task Slide()
    {
        var from = roomViewer.GetAvatarPositionLocal(avatarId);
        var distance = Vector3.Distance(from, Destination);
        if (distance < LeastSlide)
            return;

        var duration = distance * SlideSecondsPerUnit;
        for (var elapsed = 0f; !Stopped; elapsed += App.Clock.DeltaTime)
        {
            roomViewer.ForceAvatarPosition(avatarId, Vector3.Lerp(from, Destination, EaseInOut(elapsed / duration)));
            if (elapsed > duration)
                return;

            await App.Loop.EndOfFrame(RoomLifetime);
            if (roomViewer.GetAvatar(avatarId) is not { ForcedPosition: true })
                return;
        }
    }
}
