namespace Zephra.Shops;

/// <summary>An item as the catalogue describes it, whether or not a shop sells it.</summary>
public sealed class ItemTemplate : IItemDescriptionSource
{
    public string? Id { get; init; }

    public IReadOnlyList<ItemTag>? Tags { get; init; }

    public DateTime Created { get; init; }

    public DateTime Modified { get; init; }

    public string? LookUpId { get; init; }

    public string? NameResourceIdentifier { get; init; }

    public string? GraphicsResourceIdentifier { get; init; }

    public ItemAdditionalData? AdditionalData { get; init; }

    public string? ItemId => Id;
}
