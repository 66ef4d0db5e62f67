/*
 * Stores a mood's key, null until set; the creator passes the element type.
 */
namespace Vyx2.Creations;

public sealed class MoodElementModel(UGCElementType type) : UGCElementModel(type)
{
    public string? GraphicsKey;
}
