/*
 * Starts a move as soon as the button is pressed, through OnClicked and the elements editor, and
 * shows the button only for elements that look small on screen.
 */
using Vyx2.Hud;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Moves the selected element if it is too small to be dragged itself.</summary>
public class UGCSelectionHandleMovement : UGCSelectionHandle
{
    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.MoveButton];

    public override void OnGraphicsLoaded(IReadOnlyList<ButtonUI> graphics)
    {
        base.OnGraphicsLoaded(graphics);
        graphics[0].SceneObject.AddComponent<MouseDownUIListener>().OnMouseDownEvent += OnClicked;
    }

    public override void OnClicked() => UGCElementsEditor.EditorInstance.OrNull()?.OnMouseDownOnMovementButton();

    /// <summary>
    /// Multiplying by the half view makes the limit a size on screen: after zooming in, the same
    /// element may no longer need the button.
    /// </summary>
    public override bool ShouldBeActive(UGCSelection selection) =>
        MathF.Min(selection.Outline.Width, selection.Outline.Height) < UGCSelectionConfig.Instance.SizeWhereMovementHandleAppears * selection.HalfViewInWorld;
}
