/*
 * Derives the avatar's animation and the state of the phone's buttons from the avatar's element
 * model. The update methods only read that model, so a caller changes it first and then calls the
 * matching one; ToggleCarriableAnimationType does both steps itself. Init must have set the avatar
 * before.
 */
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

public sealed partial class DressingRoomLooksViewer
{
    public const string Idle = "idle";
    public const string Walk = "walk";

    private const string WalkIconId = "walk-icon";
    private const string StopIconId = "stop-icon";
    private const string CarriableIconId = "carriable-icon";
    private const string CarriableStopIconId = "carriable-stop-icon";

    /// <summary>Plays the mood or the emote from the document, and updates the phone's button for walking.</summary>
    public void UpdateAvatarAnimation()
    {
        var pose = GetAvatarElementModel();
        var isEmoting = !string.IsNullOrEmpty(pose.Emote.Name);
        avatarController.SetMood(pose.Mood.Name);
        // An emote takes precedence over the mood's state. With the emote "wave" the avatar waves
        // and the walk button is hidden; without an emote, the state "walk" is played and the stop
        // icon shows.
        avatarController.PlayAnimation(isEmoting ? pose.Emote.Name! : pose.MoodAnimationState, loop: true);

        SetVisible(Phone.ToggleWalkButton, !isEmoting);
        SetVisible(WalkIconId, pose.MoodAnimationState != Walk);
        SetVisible(StopIconId, pose.MoodAnimationState == Walk);
    }

    public void UpdateCarriableAnimation()
    {
        var held = GetAvatarElementModel().Carriable;
        Phone.SetVisibilityOfButton(Managers.UIManager.GetInstance<ButtonUI>(Phone.ToggleCarriableButton), !string.IsNullOrEmpty(held?.Name));
        // An empty hand ends here, so the code below can rely on a non-empty name.
        if (held is not { Name: { Length: > 0 } name })
        {
            avatarController.UnsetCarriable();
            return;
        }

        // SetCarriable is called only for an item that is neither current nor queued. Otherwise
        // just the state changes between carrying and interacting.
        if (!avatarController.AnimationController.IsCarriableQueuedOrCurrent(SkeletalAvatarConstants.CarriablePrefix + name))
            avatarController.SetCarriable(name, held.IsInteracting ? CarriableAnimationType.Interact : CarriableAnimationType.Carry, loop: true);
        else if (held.IsInteracting)
            avatarController.TriggerInteractingWithCarriable(name, loop: true);
        else
            avatarController.GoToCarryState();

        if (Managers.UIManager.GetInstance<VYX2GameContentSnapshotUI>(CarriableIconId) is { } icon)
            CarriableUIHelper.LoadCarriableIconForInteractionButton(name, icon);
        SetVisible(CarriableStopIconId, held.IsInteracting);
    }

    public void ToggleCarriableAnimationType()
    {
        if (GetAvatarElementModel().Carriable is not { } held)
            return;

        held.IsInteracting = !held.IsInteracting;
        UpdateCarriableAnimation();
    }

    private static void SetVisible(string elementId, bool isVisible) => Managers.UIManager.GetInstance(elementId)?.Visible = isVisible;
}
