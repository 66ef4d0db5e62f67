/*
 * Carries the picture path and default colours that ZephraItemRelation copies when it is
 * constructed.
 */
namespace Zephra.Shops;

public sealed class ItemAdditionalData
{
    /// <summary>The framework's part.</summary>
    public ItemZephraData? ZephraData { get; init; }
}

public sealed class ItemZephraData
{
    public string? Snapshot { get; init; }

    public IReadOnlyList<Color>? DefaultColors { get; init; }
}
