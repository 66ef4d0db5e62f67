using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>An item as a shop describes it.</summary>
public sealed class ShopItem : IItemDescriptionSource
{
    /// <summary>The item's id in this shop only; everywhere else it is known by <see cref="ObjectId"/>.</summary>
    public string? Id { get; init; }

    public IReadOnlyList<ItemTag>? Tags { get; init; }

    public ItemAdditionalData? AdditionalData { get; init; }

    /// <summary>The item's type: "item" or "consumable".</summary>
    public string? Type { get; init; }

    public bool SinglePurchase { get; init; }

    public string? ObjectSource { get; init; }

    public string? ObjectId { get; init; }

    public string? LookUpId { get; init; }

    public string? ItemId => ObjectId;

    [JsonIgnore]
    public string? NameResourceIdentifier { get; private set; }

    [JsonIgnore]
    public string? GraphicsResourceIdentifier { get; private set; }

    [JsonProperty("resourceIdentifiers")]
    private ShopResourceIdentifier[]? Resources { get; init; }

    [OnDeserialized]
    private void TakeKeys(StreamingContext context)
    {
        NameResourceIdentifier = Resources?.GetKey(ShopResourceIdentifier.TYPE_NAME);
        GraphicsResourceIdentifier = Resources?.GetKey(ShopResourceIdentifier.TYPE_GRAPHICS);
    }
}
