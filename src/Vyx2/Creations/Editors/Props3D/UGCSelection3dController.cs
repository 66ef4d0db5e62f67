/*
 * Writes the selection into a shared model, whose setter notifies listeners such as the view that
 * draws the frame, and disposes of that model when destroyed.
 */
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class UGCSelection3dController : ZephraBehaviour
{
    public UGCSelection3dModel SelectionModel { get; set; } = null!;

    public void SetSelection(RoomObject selectedElement) => SelectionModel.SelectedElement = selectedElement;

    public void ClearSelection() => SelectionModel.SelectedElement = null;

    protected override void OnDestroyed()
    {
        SelectionModel.Dispose();
        base.OnDestroyed();
    }
}
