/*
 * Holds one tag as read from JSON. Json.NET fills the init properties, the private array of
 * resource identifiers among them, and then calls TakeKeys, which picks the label and graphics
 * keys out of that array. A tag made in code with the id constructor therefore has neither key.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>A tag that assigns items to a category.</summary>
public sealed class ItemTag
{
    public ItemTag()
    {
    }

    public ItemTag(string id) => Id = id;

    public string? Id { get; init; }

    public string? LookupId { get; init; }

    public string? GameId { get; init; }

    public string? Type { get; init; }

    public bool Hidden { get; init; }

    [JsonConverter(typeof(TagMetaDataConverter))]
    public object? Metadata { get; init; }

    [JsonIgnore]
    public string? LabelResourceIdentifier { get; private set; }

    [JsonIgnore]
    public string? GraphicsResourceIdentifier { get; private set; }

    [JsonProperty("resourceIdentifiers")]
    private ShopResourceIdentifier[]? Resources { get; init; }

    [OnDeserialized]
    private void TakeKeys(StreamingContext context)
    {
        // Without the array both keys are null and nothing is logged; an array that lacks an entry
        // also gives null, but GetKey logs a warning.
        LabelResourceIdentifier = Resources?.GetKey(ShopResourceIdentifier.TYPE_LABEL);
        GraphicsResourceIdentifier = Resources?.GetKey(ShopResourceIdentifier.TYPE_GRAPHICS);
    }
}
