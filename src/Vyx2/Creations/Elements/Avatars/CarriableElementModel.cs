/*
 * Stores a carriable's key and its kind of animation; the creator passes the element type.
 */
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class CarriableElementModel(UGCElementType type) : UGCElementModel(type)
{
    public string? GraphicsKey;
    public CarriableAnimationType AnimationType;
}
