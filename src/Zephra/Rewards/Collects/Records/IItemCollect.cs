namespace Zephra.Rewards;

/// <summary>A thing that waits for the player.</summary>
public interface IItemCollect : ICollect
{
    string? ItemTemplateLookupId { get; set; }

    string? Guid { get; }

    /// <summary>The key of its picture.</summary>
    string? ItemSnapshot { get; }

    IReadOnlyList<Color>? ItemColor { get; }

    string? SubType { get; }
}
