namespace Zephra.Shops;

/// <summary>Says what kind of thing an item is.</summary>
public sealed class ItemTag
{
    public string? Id { get; init; }
}
