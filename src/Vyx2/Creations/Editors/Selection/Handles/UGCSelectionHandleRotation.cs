/*
 * Starts a turn when the button is pressed and lets the button's picture follow the element.
 * OnMouseDown passes the press to the elements editor, while OnNewTargetSet and OnPlaced drive
 * RotateUITowardsTarget, which must be set before either runs.
 */
using Vyx2.Hud;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Turns the selected element while the button is dragged.</summary>
public class UGCSelectionHandleRotation : UGCSelectionHandle
{
    public RotateUITowardsTarget RotateUITowardsTarget { get; set; } = null!;

    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.RotateButton];

    public override void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        base.OnGraphicsLoaded(graphics);
        // The turn has to begin on mouse-down, since a click comes only after the button is up.
        graphics[0].SceneObject.AddComponent<MouseDownUIListener>().OnMouseDownEvent += OnMouseDown;
    }

    public override void OnClicked() => UGCElementsEditor.EditorInstance.OrNull()?.OnMouseDownOnRotationButton();

    public override void OnNewTargetSet(UGCElement? selectedElement)
    {
        base.OnNewTargetSet(selectedElement);
        if (selectedElement is null)
            RotateUITowardsTarget.Stop();
        else
            RotateUITowardsTarget.StartFollowingTarget(selectedElement.Transform);
    }

    protected virtual void OnMouseDown() => OnClicked();

    protected override void OnPlaced() => RotateUITowardsTarget.Turn();
}
