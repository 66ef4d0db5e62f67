using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The size, in world units, of an element that can be stretched.</summary>
public sealed class SizeTrackModel : TrackModel<Vector3>
{
    /// <summary>Sets the model's size to a neutral value, since that depends on the element's picture. The track sets the real size.</summary>
    public override void ShowStartIn(UGCElementModel element)
    {
        switch (element)
        {
            case ResizeableSpriteElementModel shape:
                shape.Size = Vector2.One;
                break;
            case TiledSpriteElementModel tiles:
                tiles.Size = Vector2.One;
                break;
            case UGCTextModel text:
                text.Width = 0f;
                break;
            case WidgetElementModel widget:
                widget.Width = 0f;
                break;
        }
    }
}
