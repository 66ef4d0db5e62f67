/*
 * Offers one of two buttons, to begin or to stop moving, for the element that the latest
 * ShouldBeActive call remembered, and reports a press through Switched instead of setting the mode
 * itself.
 */
namespace Vyx2.Creations;

/// <summary>Switches whether the selected element moves during the clip.</summary>
public sealed class UGCSelectionHandleEditModeToggle : UGCSelectionHandleToggle, ISelectionHandleSwitch
{
    private const string Idle = "idle";
    private const string Walk = "walk";

    private UGCElement? selectedElement;

    public event Action<SelectionHandleSwitchType, bool>? Switched;

    /// <summary>
    /// The order must match Handlers and the indices in UpdateToggle: 0 begins the movement, 1 ends
    /// it.
    /// </summary>
    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.BeginEditModeButton, UGCSelectionHandles.EndEditModeButton];

    protected override IReadOnlyList<Action> Handlers => [Begin, Stop];

    public override bool ShouldBeActive(UGCSelection selection)
    {
        selectedElement = selection.GetSelectedElement();
        UpdateToggle();
        return selectedElement is not (null or AvatarElement) && !IsAtEndOfClip(selectedElement);
    }

    private void UpdateToggle()
    {
        if (selectedElement.IsAlive())
            ShowOnly(EditModeOf(selectedElement) == MovieEditMode.EditClipStartAndEnd ? 0 : 1);
    }

    private void Begin() => Switch(isMoving: true, Walk);

    private void Stop() => Switch(isMoving: false, Idle);

    private void Switch(bool isMoving, string animation)
    {
        // Must come before UpdateToggle, which reads the mode again: the other button appears only
        // if a subscriber has changed the mode by then.
        Switched?.Invoke(SelectionHandleSwitchType.MovingMode, isMoving);
        (selectedElement.OrNull() as PropAs2DElement)?.SetAnimationState(animation);
        UpdateToggle();
    }
}
