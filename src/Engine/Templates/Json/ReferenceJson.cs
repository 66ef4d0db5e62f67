using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Reads references: "#id" and "#id/path" refer to parts of the same file, any other text is the
/// key of an asset. Instead of the key, a configuration asset may also be written out in place.
/// </summary>
internal sealed class ReferenceJson(TreeIds? ids) : JsonConverter
{
    public override bool CanConvert(Type objectType) => typeof(EngineObject).IsAssignableFrom(objectType) ||
        objectType.IsDefined(typeof(NamedByKeyAttribute), inherit: true) ||
        (objectType.IsInterface && !typeof(IEnumerable).IsAssignableFrom(objectType));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        if (reader.TokenType == JsonToken.StartObject && objectType.IsAssignableTo(typeof(ConfigAsset)))
            return ConfigFile.Read(JObject.Load(reader), objectType, objectType.Name);
        if (reader.TokenType != JsonToken.String)
            throw reader.Refuse($"A {objectType.Name} is named by its key, or by \"#\" and its id.");

        var key = (string)reader.Value!;
        try
        {
            return key switch
            {
                "" => null,
                ['#', ..] when ids is not null => ids.Find(key, objectType),
                ['#', ..] => throw new ArgumentException($"\"{key}\" names a part of a tree, but this file has none."),
                _ => App.Resources.Resolve(objectType, key),
            };
        }
        catch (ArgumentException e)
        {
            throw reader.Refuse(e.Message);
        }
    }

    /// <summary>Writes null, because outside of its file an object has no name by which it could be found again.</summary>
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteNull();
}
