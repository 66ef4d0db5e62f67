/*
 * Carries out the destination, direction and animation set for a pet, and adapts its speed to the
 * distance from its owner. OnAwake must have found a walk animation before the agent is used, and
 * OwnerTransform must be set before Initialize, whose loop otherwise removes the pet at once.
 * Activities and stroking share doingActivity, which blocks new paths and the decisions in
 * OnUpdate until StopPetActivity clears it. The timed waits here end with Lifetime, while
 * OnDestroyed stops the tweens, the helper and the following.
 */
using System.Numerics;
using Engine.Navigation;
using Engine.Skeletons;
using Engine.Tweens;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Moves a pet as the server says. On its owner's computer it also decides what the pet does, and sends that to the server.</summary>
public sealed partial class PetAI : ZephraBehaviour
{
    public const string Idle = "idle";
    public const string Walk = "walk";

    private const float RunningDistance = 6f;
    private const float MovementAcceleration = 60f;
    private const float SpeedChangeSeconds = 0.5f;
    private const float SecondsBeforeWarp = 0.5f;

    private static readonly string[] ActivitiesWithoutPets = ["swim_new", "noshoes_skating"];

    private ChatroomPetController? controller;
    private SkeletonAnimator skeletonAnimation = null!;
    private NavigationAgent agent = null!;
    private PetData speedData = null!;
    private PetHelper? petHelper;
    private Tween? speedTweener;
    private Tween? animTweener;
    private bool petting;

    /// <summary>Whether the pet cannot move freely, because somebody strokes it or because of its owner's activity.</summary>
    private bool doingActivity;

    public event Action<PetAI>? PettingCompleted;

    public event Action? OnWarped;

    /// <summary>Whether the pet has a walking animation. If not, it has not been set up and must be removed.</summary>
    public bool CanWalk { get; private set; }

    public bool IsMyPet { get; private set; }

    [NotAuthored]
    public int PropId { get; set; }

    [NotAuthored]
    public string? InventoryId { get; set; }

    [NotAuthored]
    public int OwnerAvatarId { get; set; }

    [NotAuthored]
    public Transform? OwnerTransform { get => field.OrNull(); set; }

    /// <summary>
    /// Warps the agent at once, so OnAwake must have created it before this is set.
    /// </summary>
    [NotAuthored]
    public Vector3 InitialPosition { get; set => agent.Warp(field = value); }

    /// <summary>
    /// The value is stored even while the pet cannot use it. If no complete path exists, the pet is
    /// warped to its owner after a delay instead of walking part of the way. Resetting idleTimer
    /// puts off the next roaming walk.
    /// </summary>
    [NotAuthored]
    public Vector3 Destination
    {
        get;
        set
        {
            field = value;
            if (doingActivity || !agent.IsOnSurface)
                return;

            if (App.Navigation.FindPath(Transform.Position, value) is { IsComplete: true } path)
                agent.SetPath(path);
            else
                WarpToOwnerPosition();
            idleTimer = 0f;
        }
    }

    [NotAuthored]
    public PetDirection Direction
    {
        get;
        set
        {
            field = value;
            // A scale of 1 shows the pet facing left and -1 mirrors it; other values, such as 0,
            // keep the present scale.
            if (value is PetDirection.LEFT or PetDirection.RIGHT)
                skeletonAnimation.Skeleton.ScaleX = value == PetDirection.LEFT ? 1f : -1f;
        }
    }

    [NotAuthored]
    public string? Animation
    {
        get;
        set
        {
            field = value;
            // During an activity Walk is refused but Idle passes, so that a held pet can still
            // come to rest. An animation that is already playing is not restarted.
            if (value is not null && !(doingActivity && value == Walk) && skeletonAnimation.AnimationName != value)
                Play(value);
        }
    }

    /// <summary>Distance to the owner. NaN if the owner has left, so that the pet counts neither as near nor as far.</summary>
    private float DistanceToOwner => OwnerTransform is { } owner ? Vector3.Distance(Transform.Position, owner.Position) : float.NaN;

    public void Initialize() => AdaptSpeed().Detach("A pet no longer keeps pace");

    public void SetIsMyPet() => IsMyPet = true;

    public void SetColors(IReadOnlyList<Color> colors)
    {
        petHelper?.SetDefaultColor(colors);
        this.Get<SkeletalPetRenderer>()?.SetColors(colors);
    }

    public void WarpToOwnerPosition() => Warp().Detach("A pet did not come to its owner");

    /// <summary>
    /// In activities outside the list the agent may finish its present path, though Destination
    /// starts no new one.
    /// </summary>
    public void SetOwnerActivity(string activity)
    {
        doingActivity = true;
        if (ActivitiesWithoutPets.Contains(activity))
            HoldStill();
        else
            agent.IsStopped = false;
    }

    public void StopPetActivity()
    {
        doingActivity = false;
        if (!agent.IsOnSurface)
            return;

        agent.IsStopped = false;
        StartFollowTheOwner();
    }

    /// <summary>
    /// Because doingActivity is set, OnUpdate does not replace the direction and the idle animation
    /// sent here.
    /// </summary>
    public void StartPetting()
    {
        (doingActivity, petting) = (true, true);
        SendMyPetDirectionToServer(PetDirection.LEFT);
        HoldStill();
    }

    /// <summary>
    /// The flag is cleared before the event, so handlers see the stroking as over. A handler may
    /// destroy the pet, hence the check before it moves again.
    /// </summary>
    public void StopPetting()
    {
        petting = false;
        PettingCompleted?.Invoke(this);
        if (this.IsAlive())
            StopPetActivity();
    }

    public bool IsBeingPetted() => petting;

    protected override void OnAwake()
    {
        skeletonAnimation = this.GetInChildren<SkeletonAnimator>()!;
        CanWalk = skeletonAnimation?.Skeleton.FindAnimation(Walk) is not null;
        // Returning here leaves agent and speedData null, so CanWalk must be checked before the
        // pet is used.
        if (!CanWalk)
        {
            Report.Error("PetAI: No walk animation found");
            return;
        }

        speedData = this.GetOrAdd<PetData>();
        agent = this.GetOrAdd<NavigationAgent>();
        agent.StoppingDistance = StopFollowDistance;
        agent.Speed = speedData.DefaultMovementSpeed;
        agent.Acceleration = MovementAcceleration;
        agent.AutoBraking = false;
        // Starts at a random point of the loop, so that pets that appear together do not move in
        // step.
        if (Play(Idle) is { } idling)
            idling.TrackTime = Random.Shared.NextSingle() * idling.Animation.Duration;
        controller = CurrentMultiplayerChatRoom.Value?.PetController;
        controller?.ServiceReconnected += LeaveWithoutOwner;
        petHelper = new PetHelper(this);
    }

    /// <summary>
    /// The null checks also cover a pet whose OnAwake ended early.
    /// </summary>
    protected override void OnDestroyed()
    {
        speedTweener?.Kill();
        animTweener?.Kill();
        petHelper?.Dispose();
        controller?.ServiceReconnected -= LeaveWithoutOwner;
        StopFollowingTheOwner();
    }

    private static void TweenTo(ref Tween? tween, Func<float> get, Action<float> set, float target)
    {
        if (get() == target)
            return;

        // Otherwise the older tween would go on writing the same property as the new one.
        tween?.Kill();
        tween = App.Tweens.To(get, set, target, SpeedChangeSeconds);
    }

    /// <summary>Plays an animation. The name may come from another player; an unknown one is ignored.</summary>
    private TrackEntry? Play(string animation) => skeletonAnimation.Tracks.SetAnimation(0, animation, loop: true);

    private void HoldStill()
    {
        StopFollowingTheOwner();
        agent.IsStopped = true;
        SendMyPetAnimationToServer(Idle);
    }

    /// <summary>
    /// Called when AdaptSpeed finds no owner and after the service reconnects. A pet that is being
    /// stroked stays.
    /// </summary>
    private void LeaveWithoutOwner()
    {
        if (OwnerTransform is null && !petting)
            SceneObject.Destroy();
    }

    /// <summary>
    /// The owner is read after the wait, so the pet goes to where he is by then. If he has left,
    /// there is no warp and no OnWarped.
    /// </summary>
    private async Task Warp()
    {
        await App.Loop.Seconds(SecondsBeforeWarp, Lifetime);
        if (OwnerTransform is not { } owner)
            return;

        agent.Warp(owner.Position);
        OnWarped?.Invoke();
    }

    private async Task AdaptSpeed()
    {
        while (OwnerTransform is not null)
        {
            // Distance is tested first. With the default PetData, a pet 7 units away runs at speed
            // 3 even if it roams; at 4 units it moves at 2 while following and at 1 otherwise.
            var (movement, animation) = DistanceToOwner > RunningDistance ? (speedData.RunningMovementSpeed, speedData.RunningAnimationSpeed)
                : IsFollowing ? (speedData.DefaultMovementSpeed, speedData.DefaultAnimationSpeed)
                : (speedData.RoamingMovementSpeed, speedData.RoamingAnimationSpeed);
            TweenTo(ref speedTweener, () => agent.Speed, speed => agent.Speed = speed, movement);
            TweenTo(ref animTweener, () => skeletonAnimation.TimeScale, scale => skeletonAnimation.TimeScale = scale, animation);
            await App.Loop.Seconds(1, Lifetime);
        }

        LeaveWithoutOwner();
    }
}
