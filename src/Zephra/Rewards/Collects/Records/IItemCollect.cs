namespace Zephra.Rewards;

/// <summary>An item that waits until the player claims it.</summary>
public interface IItemCollect : ICollect
{
    string? ItemTemplateLookupId { get; set; }

    string? Guid { get; }

    /// <summary>The asset key of the item's picture.</summary>
    string? ItemSnapshot { get; }

    IReadOnlyList<Color>? ItemColor { get; }

    string? SubType { get; }
}
