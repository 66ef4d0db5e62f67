/*
 * Sends a bird to a target when the player's own avatar enters its trigger, and back when that
 * avatar leaves. The two enter methods decide whether to call PlayFlyAnimation, while TriggerExit
 * calls ReturnTheBird. Both movements go through FlyTo, which keeps one tween in flight, and
 * isFlying stops a second entry from restarting the flight.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Skeletons;
using Engine.Tweens;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>A bird that flies away when the player approaches and comes back after he has left.</summary>
public sealed class BirdBehaviour : Component
{
    private const int ShyOption = 0;
    private const int TameOption = 1;

    private Tween? flight;
    private bool isFlying;

    public Ease FlyingEase { get; set; } = Ease.InOutCirc;

    public float FlyingDuration { get; set; } = 1f;

    public float ReturningBackDuration { get; set; } = 1.5f;

    public string BirdIdleAnimation { get; set; } = "idle";

    public string BirdFlyAnimation { get; set; } = "walk";

    /// <summary>Where the bird flies to. Must have the same parent as the skeleton.</summary>
    public Transform? FlyingTargetPosition { get; set; }

    public SkeletonAnimator SkeletonAnimation { get; set; } = null!;

    private RoomProp? RoomProp => field ??= this.GetInParents<RoomProp>();

    public void TriggerEnterFromBirdView(Collider collider)
    {
        if (RoomAvatar.IsOwn(collider) && !isFlying)
            PlayFlyAnimation();
    }

    /// <param name="collider">The collider that has entered the trigger.</param>
    /// <param name="emoteAnimationNames">Names of the mood animations that do not scare the bird.</param>
    public void TriggerEnterSneaking(Collider collider, IReadOnlyCollection<string> emoteAnimationNames)
    {
        if (!RoomAvatar.IsOwn(collider))
            return;

        // A listed mood leaves the bird where it is and makes the tame option the default until
        // TriggerExit resets it. Without a room, avatar or mood the pattern fails, so the bird
        // flies.
        if (CurrentMultiplayerChatRoom.Value?.GetMyAvatarController()?.GetMoodName() is { } mood && emoteAnimationNames.Contains(mood))
            RoomProp?.DefaultInteractionOption = TameOption;
        else if (!isFlying)
            PlayFlyAnimation();
    }

    public void TriggerExit(Collider collider)
    {
        if (!RoomAvatar.IsOwn(collider))
            return;

        RoomProp?.DefaultInteractionOption = ShyOption;
        ReturnTheBird();
    }

    public void PlayFlyAnimation()
    {
        // Leaving here keeps isFlying false, so the next entry tries again.
        if (FlyingTargetPosition is null)
        {
            Log.Warning("Bird doesn't have target to fly!");
            return;
        }

        isFlying = true;
        FlyTo(FlyingTargetPosition.LocalPosition, FlyingDuration).SetEase(FlyingEase);
        Play(BirdFlyAnimation);
    }

    public void ReturnTheBird()
    {
        // Cleared when the return starts, not when it ends, so an entry on the way back can scare
        // the bird again.
        isFlying = false;
        // Zero is the parent's origin. The flying animation loops until the tween completes.
        FlyTo(Vector3.Zero, ReturningBackDuration).OnComplete(PlayIdleAnimation);
    }

    public void PlayIdleAnimation() => Play(BirdIdleAnimation);

    protected override void OnRemoved() => flight?.Kill();

    private Tween FlyTo(Vector3 place, float seconds)
    {
        // Two live tweens would both move the same transform.
        flight?.Kill();
        return flight = SkeletonAnimation.Transform.TweenLocalPosition(place, seconds);
    }

    private void Play(string animation) =>
        SkeletonAnimation.PlaySkeletalAnimation(animation, loop: true, Lifetime, resetAnimation: true).Detach("A bird does not move its wings");
}
