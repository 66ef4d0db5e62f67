namespace Zephra.Shops;

public sealed class InventoryAdditionalData
{
    /// <summary>The framework's part.</summary>
    public InventoryZephraData? ZephraData { get; init; }
}

public sealed class InventoryZephraData
{
    /// <summary>What the player has chosen for his copy.</summary>
    public IReadOnlyList<Color>? Colors { get; init; }
}
