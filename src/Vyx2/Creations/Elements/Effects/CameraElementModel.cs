using Engine.Drawing;

namespace Vyx2.Creations;

public sealed class CameraElementModel() : UGCElementModel(UGCElementType.Camera)
{
    /// <summary>The camera whose settings are copied; always stored as null.</summary>
    public Camera? Camera;
}
