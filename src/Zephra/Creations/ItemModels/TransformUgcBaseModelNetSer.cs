namespace Zephra.Creations;

/// <summary>Keeps the placement of its object and that of its item model the same.</summary>
public class TransformUgcBaseModelNetSer : NetworkSerializable
{
    private TransformUgcItemModel? Placed => (TransformUgcItemModel?)Model;

    public override object? GetModel()
    {
        Placed?.TakePlacement(Transform);
        return base.GetModel();
    }

    public override void SetDataModel(BaseUgcItemModel model)
    {
        base.SetDataModel(model);
        Transform.LocalPosition = Placed!.LocalPosition;
        Transform.LocalScale = Placed.LocalScale;
        Transform.LocalRotation = Placed.LocalRotation;
    }
}
