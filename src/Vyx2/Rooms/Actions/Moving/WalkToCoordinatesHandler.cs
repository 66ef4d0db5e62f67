using System.Numerics;

namespace Vyx2.Rooms;

public sealed class WalkToCoordinatesHandler : ActionHandler<WalkToCoordinatesAction>
{
    /// <summary>A seat can be taken from each square beside it, also where a table stands before it.</summary>
    private const float ReachSquared = 1.1f;

    private const float LeastSlide = 0.02f;
    private const float SlideSecondsPerUnit = 0.5f;

    /// <summary>The walk has ended too far off. The action then never finishes.</summary>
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
        if (!HasPlaceToHimself())
            Destination = StandingPlace.BesideOthers(roomViewer, Destination, avatarId);
        roomViewer.Get<AvatarMover>()!.WalkTo(avatarId, Destination, OnDestinationReached);
    }

    /// <summary>A seat has to be met exactly, and nobody else can have it.</summary>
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

    /// <summary>The last step, for a seat lies where nobody can walk.</summary>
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
