/*
 * Switches between a button that starts the use of a carried item and one that stops it.
 * ShouldBeActive remembers the selected avatar, on which the click handlers and the event listener
 * then work. A click changes the item's state and the avatar's animation, then publishes an event,
 * and the listener for that event swaps the buttons.
 */
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets an avatar on the page use the item in its hand, and stops that again.</summary>
public sealed class UGCSelectionHandleCarriableInteractionToggle : UGCSelectionHandleToggle
{
    private AvatarElement? selectedAvatar;

    /// <summary>
    /// The order must match Handlers and the index in UpdateToggle: 0 begins, 1 stops.
    /// </summary>
    protected internal override IReadOnlyList<string> GraphicsIds { get; } =
        [UGCSelectionHandles.BeginCarriableInteractionButton, UGCSelectionHandles.StopCarriableInteractionButton];

    protected override IReadOnlyList<Action> Handlers => [Begin, Stop];

    public override void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        base.OnGraphicsLoaded(graphics);
        this.Listen<AvatarElementAnimationEvent>(OnAnimationUpdated);
    }

    public override bool ShouldBeActive(UGCSelection selection)
    {
        // Becomes null for any other element, so that later clicks and events leave the former
        // avatar alone.
        selectedAvatar = selection.GetSelectedElement() as AvatarElement;
        if (string.IsNullOrEmpty(selectedAvatar?.Carriable?.Name))
            return false;

        UpdateToggle();
        return true;
    }

    private void OnAnimationUpdated(AvatarElementAnimationEvent e)
    {
        if (!selectedAvatar.IsAlive())
            return;

        UpdateToggle();

        // Makes the selection frame check again which buttons it has to show.
        selectedAvatar.HasChanged = true;
    }

    private void UpdateToggle()
    {
        // Without loaded buttons there is nothing to show, and the index below would fail.
        if (Buttons.Count == 0)
            return;

        // An item without a name counts as none, as in ShouldBeActive.
        if (selectedAvatar?.Carriable is not { Name: { Length: > 0 } name } carriable)
        {
            ShowOnly(null);
            return;
        }

        var shown = carriable.IsInteracting ? 1 : 0;
        ShowOnly(shown);
        if (Buttons[shown].GetInChildren<VYX2GameContentSnapshotUI>(includeInactive: true) is { } icon)
            CarriableUIHelper.LoadCarriableIconForInteractionButton(name, icon);
    }

    private void Begin() => SetInteracting(true);

    private void Stop() => SetInteracting(false);

    private void SetInteracting(bool isInteracting)
    {
        if (!selectedAvatar.IsAlive() || selectedAvatar.Carriable is not { } carriable)
            return;

        // Set before the event is published, because UpdateToggle picks the button by this value.
        carriable.IsInteracting = isInteracting;
        if (isInteracting)
            selectedAvatar.AvatarController.TriggerInteractingWithCarriable(carriable.Name, loop: true);
        else
            selectedAvatar.AvatarController.GoToCarryState();
        AvatarElementAnimationEvent.Publish(selectedAvatar);
    }
}
