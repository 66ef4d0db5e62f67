using Zephra.Shops;

namespace Vyx2.MiniGames;

/// <summary>The description of an item that does not come from a shop or an inventory.</summary>
public sealed class SimpleItemDescriptionSource : IItemDescriptionSource
{
    public string? ItemId { get; set; }

    public string? LookUpId { get; set; }

    public IReadOnlyList<ItemTag>? Tags { get; set; }

    public string? NameResourceIdentifier { get; set; }

    public string? GraphicsResourceIdentifier { get; set; }

    public ItemAdditionalData? AdditionalData { get; set; }
}
