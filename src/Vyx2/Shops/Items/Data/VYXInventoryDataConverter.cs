/*
 * Reads a face part's adjustments from loosely typed JSON; anything but an object yields null.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vyx2.Shops;

public sealed class VYXInventoryDataConverter : JsonConverter<VYXInventoryData>
{
    /// <summary>Replaces a stored value that is not a number.</summary>
    public const float DefaultFloatValue = 0.5f;

    /// <summary>
    /// Leaves writing to the serializer's default, so it does not call WriteJson.
    /// </summary>
    public override bool CanWrite => false;

    public override VYXInventoryData? ReadJson(
        JsonReader reader, Type objectType, VYXInventoryData? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        JToken.Load(reader) is JObject json
            ? new VYXInventoryData { Size = Number(json["Size"]), Spacing = Number(json["Spacing"]), Angle = Number(json["Angle"]) }
            : null;

    public override void WriteJson(JsonWriter writer, VYXInventoryData? value, JsonSerializer serializer) => throw new NotSupportedException();

    /// <summary>
    /// A missing member stays null, while a JSON null or a quoted number becomes 0.5: {"Size": 2,
    /// "Spacing": "3"} gives 2, 0.5 and, for Angle, null.
    /// </summary>
    private static float? Number(JToken? value) => value?.Type switch
    {
        null => null,
        JTokenType.Integer or JTokenType.Float => (float)value,
        _ => DefaultFloatValue,
    };
}
