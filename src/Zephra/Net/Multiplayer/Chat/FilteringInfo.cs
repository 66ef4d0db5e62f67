namespace Zephra.Net;

/// <summary>What the safety filter thinks of a text.</summary>
public sealed class FilteringInfo
{
    public FilteredParts[] FilteredParts { get; set; } = [];

    public long HighestRiskLevel { get; set; }

    /// <summary>The text as it was written; only its author is told.</summary>
    public string? Raw { get; set; }
}
