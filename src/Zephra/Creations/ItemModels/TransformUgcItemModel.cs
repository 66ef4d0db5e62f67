/*
 * Adds a position, rotation and scale to an item model. They are copied from a scene object when
 * the template is set, and again when TransformUgcBaseModelNetSer is asked for its model.
 */
using System.Numerics;

namespace Zephra.Creations;

public class TransformUgcItemModel(Vector3 localPosition, Quaternion localRotation, Vector3 localScale) : BaseUgcItemModel
{
    public Vector3 LocalPosition = localPosition;
    public Quaternion LocalRotation = localRotation;
    public Vector3 LocalScale = localScale;

    public override void SetTemplate(NetworkSerializable serializable)
    {
        base.SetTemplate(serializable);
        TakePlacement(serializable.Transform);
    }

    /// <summary>
    /// Takes the local values, which are relative to the parent object.
    /// </summary>
    internal void TakePlacement(Transform transform)
    {
        LocalPosition = transform.LocalPosition;
        LocalRotation = transform.LocalRotation;
        LocalScale = transform.LocalScale;
    }
}
