/*
 * Decides in each frame, only for the player's own pet and outside activities, which way it faces,
 * what it plays and whether it follows or roams. Decisions go to the controller; the agent gets a
 * path only when Destination is set. FollowTheOwner runs beside OnUpdate as a task, and following
 * holds its cancellation source as the sign that it is active. StartFollow permits following until
 * idleTimer passes idleDuration, which withdraws the permission and sends the pet roaming.
 */
using System.Numerics;

namespace Vyx2.Rooms;

public sealed partial class PetAI
{
    private const float PetRoamingRadius = 3.4f;
    private const float StartFollowDistance = 3.5f;
    private const float StopFollowDistance = 2f;
    /// <summary>
    /// The agent itself stops 2 units from its target, so the follow loop ends at 2.2 instead of
    /// waiting for a distance that may not be reached.
    /// </summary>
    private const float FollowSlack = 0.2f;
    private const float SecondsBetweenDestinations = 0.5f;
    private const float StandingSquaredSpeed = 0.01f;

    private readonly float idleDuration = 8f + 4f * Random.Shared.NextSingle();

    private CancellationTokenSource? following;
    private PetDirection prevDirection;
    private string? prevAnimation;
    private float idleTimer;

    /// <summary>Whether the pet may follow its owner. Set when the owner does something, and reset when the pet starts roaming.</summary>
    private bool startFollow;

    private bool IsFollowing => following is not null;

    public void StartFollow() => startFollow = true;

    protected override void OnUpdate()
    {
        if (!IsMyPet || doingActivity)
            return;

        if (agent.DesiredVelocity != Vector3.Zero && App.Stage.MainCamera is { } camera)
            SendMyPetDirectionToServer(Vector3.Dot(agent.DesiredVelocity, camera.Transform.Right) > 0f ? PetDirection.RIGHT : PetDirection.LEFT);
        SendMyPetAnimationToServer(agent.IsStopped || !agent.HasPath || agent.Velocity.LengthSquared() <= StandingSquaredSpeed ? Idle : Walk);

        if (!IsFollowing && startFollow && DistanceToOwner > StartFollowDistance)
            StartFollowTheOwner();
        if (idleTimer > idleDuration)
        {
            (idleTimer, startFollow) = (0f, false);
            PlayRoamingWalk();
        }

        idleTimer += App.Clock.DeltaTime;
    }

    private void SendMyPetDirectionToServer(PetDirection direction)
    {
        // The assignment is inside the conditional call, so without a controller nothing is
        // remembered and the direction can still be sent later.
        if (IsMyPet && direction != prevDirection)
            controller?.UpdateMyPetDirectionOnServer(prevDirection = direction);
    }

    private void SendMyPetAnimationToServer(string animation)
    {
        if (IsMyPet && animation != prevAnimation && animation != skeletonAnimation.AnimationName)
            controller?.UpdateMyPetAnimationOnServer(prevAnimation = animation);
    }

    private void StartFollowTheOwner()
    {
        StopFollowingTheOwner();
        if (IsMyPet)
            FollowTheOwner().Detach("A pet does not follow");
    }

    private void StopFollowingTheOwner()
    {
        (var ended, following) = (following, null);
        ended?.Cancel();
    }

    private async Task FollowTheOwner()
    {
        using var mine = following = new CancellationTokenSource();
        try
        {
            // After an activity the owner may still be near, so this waits until he is 3.5 units
            // away. A missing owner gives NaN, which fails both loop conditions and ends the task.
            while (DistanceToOwner < StartFollowDistance)
            {
                if (!startFollow)
                    return;
                await App.Loop.NextFrame(mine.Token);
            }

            while (DistanceToOwner > StopFollowDistance + FollowSlack)
            {
                controller?.UpdateMyPetDestinationOnServer(OwnerTransform!.Position);
                await App.Loop.Seconds(SecondsBetweenDestinations, mine.Token);
            }
        }
        finally
        {
            // A newer task may have stored its own source here; clearing that would make
            // IsFollowing false while it runs.
            if (following == mine)
                following = null;
        }
    }

    private void PlayRoamingWalk()
    {
        StopFollowingTheOwner();
        if (OwnerTransform is not { Position: var owner })
            return;

        var angle = Random.Shared.Next(360) * Maths.DegreesToRadians;
        // The circle lies just inside StartFollowDistance: at 90 degrees the point is the owner's
        // position plus (0, 0, 3.4).
        var point = owner + new Vector3(MathF.Cos(angle), 0f, MathF.Sin(angle)) * PetRoamingRadius;
        controller?.UpdateMyPetDestinationOnServer(App.Navigation.TrySample(point, PetRoamingRadius, out var ground) ? ground : owner);
    }
}
