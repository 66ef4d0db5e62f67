/*
 * Offers one button that suits what the selected avatar is doing: stand, walk, or stop its emote.
 * ShouldBeActive and the animation event lead to UpdateToggle, which picks the visible button. A
 * press goes through Switch, which passes the new state to the avatar shop and raises Switched.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Switches an avatar between standing and walking, or ends its emote.</summary>
public sealed class UGCSelectionHandleMoodToggle : UGCSelectionHandleToggle, ISelectionHandleSwitch
{
    private const string Idle = "idle";
    private const string Walk = "walk";

    public event Action<SelectionHandleSwitchType, bool>? Switched;

    protected internal override IReadOnlyList<string> GraphicsIds { get; } =
        [UGCSelectionHandles.SwitchToIdleButton, UGCSelectionHandles.SwitchToWalkingButton, UGCSelectionHandles.StopEmoteButton];

    /// <summary>
    /// Paired by position with GraphicsIds, so both lists must keep the same order. Stand appears
    /// twice, because the button that stops an emote also asks for the idle state.
    /// </summary>
    protected override IReadOnlyList<Action> Handlers => [Stand, LetWalk, Stand];

    public override void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        base.OnGraphicsLoaded(graphics);
        this.Listen<AvatarElementAnimationEvent>(OnAnimationUpdated);
    }

    public override bool ShouldBeActive(UGCSelection selection)
    {
        if (selection.GetSelectedElement() is not AvatarElement avatar || IsAtEndOfClip(avatar))
            return false;

        UpdateToggle(avatar);
        return true;
    }

    private void OnAnimationUpdated(AvatarElementAnimationEvent e) => UpdateToggle(e.Avatar);

    /// <summary>
    /// The index is that of GraphicsIds and stands for the state to go to: an idle avatar gives 1,
    /// the walking button. A named emote wins over both.
    /// </summary>
    private void UpdateToggle(AvatarElement avatar) =>
        ShowOnly(!string.IsNullOrEmpty(avatar.Emote.Name) ? 2 : avatar.MoodAnimationState == Idle ? 1 : 0);

    private void Stand() => Switch(Idle, isMoving: false);

    private void LetWalk()
    {
        Switch(Walk, isMoving: true);
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_14_AvatarMovementButton).Detach("The intro quest did not hear of the walk");
    }

    private void Switch(string state, bool isMoving)
    {
        ArtbookEditAvatarShopController.Instance?.UpdateMoodState(state);
        Switched?.Invoke(SelectionHandleSwitchType.MovingMode, isMoving);
    }
}
