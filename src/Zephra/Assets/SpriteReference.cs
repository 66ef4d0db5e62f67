using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>Names an asset of the catalogue, or a part of it. Files write it as "key" or "key[part]".</summary>
public abstract record AssetReference(string Guid, string? SubObjectName)
{
    public string RuntimeKey => string.IsNullOrEmpty(SubObjectName) ? Guid : $"{Guid}[{SubObjectName}]";

    public sealed override string ToString() => RuntimeKey;
}

[JsonConverter(typeof(SpriteReferenceJson))]
public sealed record SpriteReference(string Guid, string? SubObjectName = null) : AssetReference(Guid, SubObjectName);

internal sealed class SpriteReferenceJson : JsonConverter<SpriteReference>
{
    public override SpriteReference? ReadJson(
        JsonReader reader, Type objectType, SpriteReference? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.Value is not string { Length: > 0 } key)
            return null;

        var part = key.IndexOf('[');
        return part > 0 && key[^1] == ']' ? new SpriteReference(key[..part], key[(part + 1)..^1]) : new SpriteReference(key);
    }

    public override void WriteJson(JsonWriter writer, SpriteReference? value, JsonSerializer serializer) => writer.WriteValue(value?.RuntimeKey);
}
