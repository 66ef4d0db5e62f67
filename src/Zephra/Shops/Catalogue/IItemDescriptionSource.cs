namespace Zephra.Shops;

/// <summary>A backend record from which an <see cref="ItemDescription"/> can be created.</summary>
public interface IItemDescriptionSource
{
    string? ItemId { get; }

    string? LookUpId { get; }

    IReadOnlyList<ItemTag>? Tags { get; }

    string? NameResourceIdentifier { get; }

    string? GraphicsResourceIdentifier { get; }

    ItemAdditionalData? AdditionalData { get; }
}
