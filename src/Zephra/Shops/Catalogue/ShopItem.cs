using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Zephra.Shops;

/// <summary>An item as a shop tells of it.</summary>
public sealed class ShopItem : IItemDescriptionSource
{
    /// <summary>The shop's own id for it; everybody else knows it by <see cref="ObjectId"/>.</summary>
    public string? Id { get; init; }

    public IReadOnlyList<ItemTag>? Tags { get; init; }

    public ItemAdditionalData? AdditionalData { get; init; }

    /// <summary>"item" or "consumable".</summary>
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
