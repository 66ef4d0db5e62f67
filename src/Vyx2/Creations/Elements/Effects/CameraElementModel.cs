using Engine.Drawing;

namespace Vyx2.Creations;

public sealed class CameraElementModel() : UGCElementModel(UGCElementType.Camera)
{
    /// <summary>Whose settings the element takes; stored as null.</summary>
    public Camera? Camera;
}
