/*
 * Starts the fade and the walk together in Act, and undoes both in Stop. WalkOut moves the avatar
 * by hand, frame by frame, toward the prop, and finishes the action when the configured time is
 * over, whether or not the prop is reached. For the player's own avatar, room interaction is off
 * until Stop, while the click blocker goes away by its own timer.
 */
using Vyx2.Avatars;
using Vyx2.UI;

namespace Vyx2.Rooms;

/// <summary>Lets the avatar walk out and fade. It stays invisible until the room is left or the avatar's actions are cancelled.</summary>
public sealed class WalkAndDisappearHandler : ActionHandler<WalkAndDisappearAction>
{
    private const string MainColor = "_Color";

    private MaterialColorTween? fade;
    /// <summary>
    /// True only if FadeOut really switched the material, so Stop leaves the plain colour of a
    /// blocked player alone.
    /// </summary>
    private bool isTransparent;

    private static ExitChatroomAnimationConfig Config => ConfigProvider.Instance.ExitChatroomAnimation;

    private AvatarName? NameTag => Room?.AvatarNames.OrNull()?.GetAvatarName(avatarId).OrNull();

    public override void Stop()
    {
        base.Stop();
        if (!Started)
            return;

        fade.OrNull()?.SceneObject.Destroy();
        if (IsMyAvatar)
            roomViewer.InteractionEnabled = true;
        // The fade and the interaction lock are undone before this lookup, so both are released
        // even if the avatar has already left.
        if (!roomViewer.TryGetAvatar(avatarId, out var avatar))
            return;

        if (isTransparent)
            avatar.Get<SkeletalAvatarRenderer>()!.TrySwitchToNormalMaterial(out _);
        // The flag must be cleared first, or the name tag would ignore the switch back to full.
        // FadeOut uses the reverse order.
        NameTag?.IgnoreSwitchingTransparency = false;
        NameTag?.SwitchTransparency(AlphaController.AlphaState.Full);
        avatar.ForcedPosition = false;
        avatar.SynchronizePositionWithAgent();
        Avatar?.SetIdleState();
    }

    protected override void Act()
    {
        if (!roomViewer.TryGetAvatar(avatarId, out var avatar))
        {
            Finish();
            return;
        }

        StopWithAvatarActions();
        if (IsMyAvatar)
        {
            roomViewer.InteractionEnabled = false;
            BlockScreen().Detach("The screen was not blocked at a door");
        }

        FadeOut(avatar);
        WalkOut(avatar).Detach("An avatar did not walk out");
    }

    private static async Task BlockScreen()
    {
        ClickBlocker.Show();
        try
        {
            // Rounded up to whole seconds, so a duration of 2.5 blocks clicks for 3.
            await App.Loop.Seconds(MathF.Ceiling(Config.TotalDuration));
        }
        finally
        {
            ClickBlocker.Hide();
        }
    }

    private void FadeOut(RoomAvatar avatar)
    {
        // Blocked players are drawn in a plain colour that hides their looks. It must stay.
        if (Room?.AvatarIsBlocked(avatarId) != true && avatar.Get<SkeletalAvatarRenderer>() is { } renderer && renderer.TrySwitchToTransparentMaterial(out var material))
        {
            isTransparent = true;
            material.SetColor(MainColor, Color.White);
            fade = MaterialColorTween.Create(material, Config.FadeToColor, Config.ColorFadeDuration);
        }

        NameTag?.SwitchTransparency(AlphaController.AlphaState.None);
        NameTag?.IgnoreSwitchingTransparency = true;
    }

    private async Task WalkOut(RoomAvatar avatar)
    {
        var exitPosition = roomViewer.GetRoomObjectPosition(propId);
        // The direction is set once, so the avatar walks a straight line and can pass the prop if
        // time remains.
        var walkingDirection = Maths.Normalise(exitPosition - avatar.Transform.LocalPosition);
        Avatar?.StateMachine.SetNewState(new StateEmote(SkeletalAvatarConstants.AnimationWalk, looped: true, randomStart: false, randomTimeScale: false));
        avatar.FaceTowardsPoint(exitPosition);

        var finishTime = App.Clock.Time + Config.TotalDuration;
        while (App.Clock.Time < finishTime && !Stopped && avatar.IsAlive())
        {
            // Scaled by frame time: at speed 2, a frame of 0.02 seconds moves the avatar 0.04
            // units.
            roomViewer.ForceAvatarPosition(avatarId, avatar.Transform.LocalPosition + walkingDirection * App.Clock.DeltaTime * Config.WalkingSpeed);
            await App.Loop.NextFrame(RoomLifetime);
        }

        Finish();
    }
}
