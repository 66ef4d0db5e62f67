using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>Describes an item that no shop has told of.</summary>
public sealed class SimpleItemDescriptionSource : IItemDescriptionSource
{
    public string? ItemId { get; set; }

    public string? LookUpId { get; set; }

    public IReadOnlyList<ItemTag>? Tags { get; set; }

    public string? NameResourceIdentifier { get; set; }

    public string? GraphicsResourceIdentifier { get; set; }

    public ItemAdditionalData? AdditionalData { get; set; }
}
