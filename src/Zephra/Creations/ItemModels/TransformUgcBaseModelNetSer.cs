namespace Zephra.Creations;

/// <summary>Copies position, size and rotation from its item model to its scene object, and back when the model is read.</summary>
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
