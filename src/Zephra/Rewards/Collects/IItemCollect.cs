namespace Zephra.Rewards;

/// <summary>A thing that waits for the player.</summary>
public interface IItemCollect
{
    /// <summary>Why the player gets it.</summary>
    string? CollectType { get; }

    string? ItemTemplateLookupId { get; }

    string? Guid { get; }

    string? ItemSnapshot { get; }

    string? ItemColor { get; }

    string? SubType { get; }
}
