namespace Zephra.Creations;

/// <summary>Gives its scene object the position, size and rotation of its item model. Whoever asks for the model gets it with those of the object.</summary>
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
