/*
 * Identifies assets by key and converts such references to and from JSON text. Each kind of
 * reference is a record of its own, and the converter creates the kind that the field declares.
 * Empty text or a value that is not text reads as null.
 */
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Names an asset of the catalogue, or a part of it. Files write it as "key" or "key[part]".</summary>
[JsonConverter(typeof(AssetReferenceJson))]
public abstract record AssetReference(string Guid, string? SubObjectName)
{
    public string RuntimeKey => string.IsNullOrEmpty(SubObjectName) ? Guid : $"{Guid}[{SubObjectName}]";

    public sealed override string ToString() => RuntimeKey;
}

internal sealed class AssetReferenceJson : JsonConverter<AssetReference>
{
    public override AssetReference? ReadJson(
        JsonReader reader, Type objectType, AssetReference? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.Value is not string { Length: > 0 } key)
            return null;

        var part = key.IndexOf('[');
        // "ui[icon]" gives "ui" and "icon". "[icon]" and "ui[icon" stay whole, without a part.
        var (whole, name) = part > 0 && key[^1] == ']' ? (key[..part], key[(part + 1)..^1]) : (key, null);
        // Each concrete record therefore needs a public constructor that takes these two strings.
        return (AssetReference)Activator.CreateInstance(objectType, whole, name)!;
    }

    public override void WriteJson(JsonWriter writer, AssetReference? value, JsonSerializer serializer) => writer.WriteValue(value?.RuntimeKey);
}
