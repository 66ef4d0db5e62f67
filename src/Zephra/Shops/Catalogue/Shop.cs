/*
 * Holds a shop's record as read from JSON. The name key can come from the property of that name
 * or, once deserialization has finished, from the "name" entry of the resource identifiers.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Zephra.Shops;

public sealed class Shop
{
    public string? Id { get; init; }

    public string? GameId { get; init; }

    /// <summary>The fixed name with which the game's content refers to this shop.</summary>
    public string? LookUpId { get; init; }

    [JsonProperty]
    public string? NameResourceIdentifier { get; private set; }

    [JsonProperty("resourceIdentifiers")]
    private ShopResourceIdentifier[]? Resources { get; init; }

    [OnDeserialized]
    private void TakeKeys(StreamingContext context)
    {
        // Without the array, the key read directly stays. An array that lacks a "name" entry
        // replaces it with null.
        if (Resources is not null)
            NameResourceIdentifier = Resources.GetKey(ShopResourceIdentifier.TYPE_NAME);
    }
}
