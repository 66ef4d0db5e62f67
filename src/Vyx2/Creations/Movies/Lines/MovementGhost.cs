using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>A pale picture of who walks, at the end of his way where he does not stand now.</summary>
public sealed class MovementGhost : Component
{
    private const int PictureSize = 384;

    /// <summary>How far before its figure the camera stands, which is all the same to what it sees.</summary>
    private const float Distance = 20f;

    private UGCElement? walker;
    private Vector3 fromFeet;
    private float side;

    public RawImage Picture { get; set; } = null!;

    /// <summary>Sees nothing but the figure.</summary>
    public Camera Camera { get; set; } = null!;

    /// <param name="walker">As he looks now.</param>
    /// <param name="feet">Where he comes to stand.</param>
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

    /// <summary>Turns with the walker, and stays in the plane of the line.</summary>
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
