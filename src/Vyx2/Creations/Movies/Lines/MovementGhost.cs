using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>A pale picture of a moving element, which stands at the end of its line where the element itself is not shown now.</summary>
public sealed class MovementGhost : Component
{
    private const int PictureSize = 384;

    /// <summary>Distance between the camera and the element. It does not affect the picture.</summary>
    private const float Distance = 20f;

    private UGCElement? walker;
    private Vector3 fromFeet;
    private float side;

    public RawImage Picture { get; set; } = null!;

    /// <summary>The camera that takes the picture; it sees only the element.</summary>
    public Camera Camera { get; set; } = null!;

    /// <param name="walker">The element in its current state.</param>
    /// <param name="feet">The element's position at the other end of the line.</param>
    public void Show(UGCElement walker, Vector3 feet)
    {
        (this.walker, side) = (walker, walker.Transform.LocalScale.X);
        var bounds = walker.GetBounds();
        var view = Camera.Transform;
        (view.Rotation, view.Position) = (Transform.Rotation, bounds.Center - Transform.Forward * Distance);
        Camera.OrthographicSize = bounds.Size.Length() / 2f;
        Forget();
        Picture.Texture = TakePicture(walker);
        Picture.Transform.Parent!.LocalScale = new Vector3(2f * Camera.OrthographicSize / Picture.RectTransform.Width);
        fromFeet = bounds.Center - walker.Transform.Position;
        SceneObject.SetActive(true);
        MoveTo(feet);
    }

    /// <summary>Moves the picture, and mirrors it whenever the element is mirrored.</summary>
    public void MoveTo(Vector3 feet)
    {
        var isTurned = walker.OrNull() is { } present && present.Transform.LocalScale.X * side < 0f;
        Picture.Transform.LocalScale = new Vector3(isTurned ? -1f : 1f, 1f, 1f);
        var across = Vector3.Dot(Transform.Right, fromFeet) * (isTurned ? -1f : 1f);
        Transform.Position = feet + Transform.Right * across + Transform.Up * Vector3.Dot(Transform.Up, fromFeet);
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnRemoved() => Forget();

    private Texture TakePicture(UGCElement walker)
    {
        var layer = walker.SceneObject.Layer;
        var ownLayer = App.Layers.Number(LayerNames.VYX2_GENERIC_5);
        Camera.Mask = 1 << ownLayer;
        RoomContentUtil.SetLayerToSelfAndChildren(walker.SceneObject, ownLayer);
        try
        {
            return Camera.TakePicture(PictureSize, PictureSize);
        }
        finally
        {
            RoomContentUtil.SetLayerToSelfAndChildren(walker.SceneObject, layer);
        }
    }

    private void Forget()
    {
        Picture.OrNull()?.Texture?.Destroy();
        Picture.OrNull()?.Texture = null;
    }
}
