/*
 * Pairs the name of a prefab with a serialised item.
 */
namespace Zephra.Creations;

public sealed class SerializedTemplate
{
    public string? PrefabName;
    public SerializedItem? SerializedItem;
}
