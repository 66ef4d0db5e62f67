/*
 * Stores an emote's key, null until set; the creator passes the element type.
 */
namespace Vyx2.Creations;

public sealed class EmoteElementModel(UGCElementType type) : UGCElementModel(type)
{
    public string? GraphicsKey;
}
