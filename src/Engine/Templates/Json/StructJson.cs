using Newtonsoft.Json;

namespace Engine;

/// <summary>Reads a struct into its present value, so that members missing in the file stay as they are.</summary>
internal sealed class StructJson : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType is { IsValueType: true, IsPrimitive: false, IsEnum: false } &&
        Nullable.GetUnderlyingType(objectType) is null && AuthoredMembers.Of(objectType).Length > 0;

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var value = existingValue ?? Activator.CreateInstance(objectType)!;
        serializer.Populate(reader, value);
        return value;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
