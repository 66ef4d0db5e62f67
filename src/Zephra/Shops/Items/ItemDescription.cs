namespace Zephra.Shops;

/// <summary>What an item is, whoever sells or owns it.</summary>
public sealed class ItemDescription
{
    public string? Id { get; init; }

    /// <summary>The id that it has in a shop; null for what no shop sells.</summary>
    public string? ShopItemId { get; init; }

    public IReadOnlyList<ItemTag> Tags { get; init; } = [];

    public ItemAdditionalData? AdditionalData { get; init; }
}
