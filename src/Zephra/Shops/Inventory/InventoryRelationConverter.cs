/*
 * Turns one JSON entry of an inventory into an InventoryRelation, or into null if the entry is not
 * an object or one of its properties fails. ReadJson loads the whole entry first and hands its
 * properties one by one to Read, which fills the matching member and ignores unknown names.
 * Writing is left to the serializer's default, because CanWrite is false.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Zephra.Shops;

/// <summary>Reads a damaged entry as null, so that the rest of the inventory can still be read.</summary>
public sealed class InventoryRelationConverter : JsonConverter<InventoryRelation>
{
    public override bool CanWrite => false;

    public override InventoryRelation? ReadJson(
        JsonReader reader, Type objectType, InventoryRelation? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Loading the complete token moves the reader past this entry, so a failure below cannot
        // disturb the reading of the next one.
        if (JToken.Load(reader) is not JObject json)
            return null;

        var (entry, failed) = (new InventoryRelation(), false);
        // The loop goes on after a failure, so that each damaged property is reported. The report
        // can name the id only if "id" came earlier in the entry.
        foreach (var property in json.Properties())
        {
            try
            {
                Read(entry, property.Name, property.Value, serializer);
            }
            catch (Exception e)
            {
                failed = true;
                Report.Exception(e, $"The property '{property.Name}' of the thing '{entry.Id}' cannot be read");
            }
        }

        return failed ? null : entry;
    }

    public override void WriteJson(JsonWriter writer, InventoryRelation? value, JsonSerializer serializer) => throw new NotSupportedException();

    private static void Read(InventoryRelation entry, string key, JToken value, JsonSerializer serializer)
    {
        var plain = (value as JValue)?.Value;
        switch (key)
        {
            case "id":
                entry.Id = plain as string;
                break;
            case "objectId":
                entry.ObjectId = plain as string;
                break;
            case "objectSource":
                entry.ObjectSource = plain as string;
                break;
            case "count":
                // Keeps the lowest 32 bits, so a number outside the range of uint wraps instead of
                // throwing: -1 becomes 4294967295, and 4294967297 becomes 1. Without the property,
                // Count stays null.
                entry.Count = plain switch { long count => unchecked((uint)count), BigInteger huge => (uint)(huge & uint.MaxValue), _ => 0 };
                break;
            case "metadata":
                entry.Metadata = value.ToObject<InventoryMetadata>(serializer);
                break;
            case "additionalData":
                entry.AdditionalData = value.ToObject<InventoryAdditionalData>(serializer);
                break;
            case "tags":
                entry.UpdateTags(value.ToObject<List<ItemTag>>(serializer));
                break;
        }
    }
}
