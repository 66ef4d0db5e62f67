using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The size in the world of an element that can be stretched.</summary>
public sealed class SizeTrackModel : TrackModel<Vector3>
{
    /// <summary>What a model has for a size depends on its picture, so it is left to the track.</summary>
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
