namespace Vyx2.Creations;

/// <summary>A corner of the selection frame. While it is dragged, the opposite corner stays in place.</summary>
public class UGCSelectionHandleScaling : ZephraBehaviour
{
    [NotAuthored]
    public Transform OppositeHandle { get; set; } = null!;
}
