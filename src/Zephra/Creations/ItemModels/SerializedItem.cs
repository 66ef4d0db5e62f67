namespace Zephra.Creations;

/// <summary>An object as JSON, with the key of its class; see <see cref="SerializationHelper"/>.</summary>
public sealed class SerializedItem
{
    public string? Key;
    public string? Json;
}
