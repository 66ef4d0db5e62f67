using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>A room's prop that is shown as a flat picture.</summary>
public class PropAs2DElementModel(UGCElementType type, PropModel? propModel) : UGCElementModel(type)
{
    public PropModel? PropModel = propModel;
    public string? AnimationState = "idle";
}
