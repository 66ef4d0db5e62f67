namespace Vyx2.Creations;

/// <summary>A corner of the selection frame. While it is pulled, the opposite one stays where it is.</summary>
public class UGCSelectionHandleScaling : ZephraBehaviour
{
    [NotAuthored]
    public Transform OppositeHandle { get; set; } = null!;
}
