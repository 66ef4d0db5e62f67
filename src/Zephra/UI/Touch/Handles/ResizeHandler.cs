using System.Numerics;

namespace Zephra.UI;

/// <summary>Scales its target so that the handle stays under the pointer. The target's children keep their size.</summary>
public sealed class ResizeHandler : UIBaseHandler
{
    private Quaternion inverseImageRotation = Quaternion.Identity;
    private float startingHandlerScale;

    public Transform? ResizableTransform { get; set; }

    /// <summary>The scale of the target that puts the handle under the pointer.</summary>
    public Vector3 CalculateNewScale()
    {
        var center = Turn(ResizableTransform!.Position);
        var pointer = Turn(GetMousePosition()) - center;
        var handle = Turn(Transform.Position) - center;
        var scale = ResizableTransform.LocalScale;
        return new Vector3(Stretch(pointer.X, handle.X, scale.X), Stretch(pointer.Y, handle.Y, scale.Y), 1f);
    }

    protected override void OnStart()
    {
        base.OnStart();
        startingHandlerScale = Transform.LocalScale.X;
    }

    protected override void OnBeginDrag() => inverseImageRotation = Quaternion.Inverse(ResizableTransform!.Rotation);

    protected override void OnDrag()
    {
        var scale = CalculateNewScale();
        if (scale.X <= 0f || scale.Y <= 0f)
            return;

        foreach (var child in ResizableTransform!.Children)
            child.LocalScale = new Vector3(startingHandlerScale / scale.X, startingHandlerScale / scale.Y, 1f);
        ResizableTransform.LocalScale = scale;
    }

    /// <summary>The new scale along one axis. A handle in the middle of an edge changes only the axis at right angles to that edge.</summary>
    private static float Stretch(float pointer, float handle, float scale) =>
        MathF.Abs(handle) < 1e-4f ? scale : pointer / handle * scale;

    private Vector3 Turn(Vector3 point) => Vector3.Transform(point, inverseImageRotation);
}
