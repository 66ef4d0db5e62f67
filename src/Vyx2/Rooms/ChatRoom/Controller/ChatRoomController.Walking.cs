using System.Numerics;
using Engine.Physics;
using Vyx2.Quests;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    public const float AvatarUpdateInterval = 2f;

    private const float LeastSquaredMove = 0.001f;

    private double? nextPositionSync;
    private Vector3 previousAvatarCoordinates;
    private Vector3 previousPetCoordinates;

    /// <summary>Where the player's avatar walks as soon as it is in the room, because he has clicked there or somebody else stands in its place.</summary>
    private Vector3? awaitedDestination;

    public void ClickedOnFloor(RayHit hit)
    {
        if (IsActive)
            WalkTo(hit.Point);
        else
            (awaitedDestination, seatToUseAgain) = (hit.Point, null);
        CompleteIntroStep(IntroQuestId.intro_quest_2022_explore_3_Walk);
    }

    public void SetAvatarDestination(int avatarId, Vector3 destination) => backlog.Play(avatarId, AvatarBacklog.Cue.Deed, () =>
    {
        actionRunner.CancelActions(avatarId);
        avatarMover.WalkTo(avatarId, destination);
    });

    public void AvatarStopped(int avatarId)
    {
        if (avatarId != myAvatarId)
            return;

        SendCoordinatesIfUpdated();

        // If another walk follows at once, the avatar is not idle. Telling the server so would make it forget the new destination.
        if (myAvatarState != AvatarState.Walking || avatarMover.IsAboutToWalk(avatarId))
            return;

        myAvatarState = AvatarState.Idle;
        service?.RequestStateReset(roomViewer.GetAvatarDirection(avatarId));
    }

    protected override void OnUpdate()
    {
        if (!(App.Clock.Time >= nextPositionSync))
            return;

        StartPositionSync();
        SendCoordinatesIfUpdated();
        if (PetController.GetPetObject(myAvatarId) is { } pet && HasMoved(ref previousPetCoordinates, pet.Transform.Position))
            PetController.SendMyPetPositionToServer(previousPetCoordinates);
    }

    private static bool HasMoved(ref Vector3 reported, Vector3 position)
    {
        if (Vector3.DistanceSquared(reported, position) <= LeastSquaredMove)
            return false;

        reported = position;
        return true;
    }

    private void WalkTo(Vector3 destination)
    {
        myAvatarState = AvatarState.Walking;
        service?.SendAvatarDestination(destination);
        SetAvatarDestination(myAvatarId, destination);
        PetController.StartFollow(myAvatarId);
    }

    /// <summary>Lets the player's avatar step aside if somebody else has appeared in the place that was free when it was chosen.</summary>
    private void StepAsideIfTaken(Vector3 place)
    {
        if (seatToUseAgain is null && StandingPlace.IsTaken(roomViewer, place))
            awaitedDestination ??= StandingPlace.ClearOfOthers(roomViewer, place);
    }

    private void StartPositionSync() => nextPositionSync = App.Clock.Time + AvatarUpdateInterval;

    private void StopPositionSync() => nextPositionSync = null;

    private void SendCoordinatesIfUpdated()
    {
        if (HasMoved(ref previousAvatarCoordinates, roomViewer.GetAvatarNavMeshPosition(myAvatarId)))
            service?.SendAvatarCoordinates(previousAvatarCoordinates);
    }
}
