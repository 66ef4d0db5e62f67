using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>A prop of the rooms in a flat creation.</summary>
public class PropAs2DElementModel(UGCElementType type, PropModel? propModel) : UGCElementModel(type)
{
    public PropModel? PropModel = propModel;
    public string? AnimationState = "idle";
}
