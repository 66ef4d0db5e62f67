/*
 * Lets a class build its own SerializedItem, which SerializationHelper then uses instead of its
 * default JSON.
 */
namespace Zephra.Creations;

public interface ICustomSerializer
{
    SerializedItem Serialize();
}
