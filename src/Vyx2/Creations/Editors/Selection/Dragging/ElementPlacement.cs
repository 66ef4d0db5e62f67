using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The position, rotation and size of an element before a drag, so that it can be undone.</summary>
internal readonly record struct ElementPlacement(UGCElement Element, Vector3 Position, Quaternion Rotation, Vector3 Scale, Vector3 Size)
{
    public static ElementPlacement Of(UGCElement element)
    {
        var place = element.Transform;
        return new ElementPlacement(element, place.Position, place.Rotation, place.LocalScale, element.GetGlobalSize());
    }

    public void Restore()
    {
        if (!Element.IsAlive())
            return;

        Element.Transform.Position = Position;
        Element.Transform.Rotation = Rotation;
        Element.Transform.LocalScale = Scale;
        if (Element is IResizable resizable && Element.GetGlobalSize() != Size)
            resizable.SetSize(Size);
    }
}
