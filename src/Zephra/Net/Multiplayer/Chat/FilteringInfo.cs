namespace Zephra.Net;

/// <summary>The safety filter's result for a text.</summary>
public sealed class FilteringInfo
{
    public FilteredParts[] FilteredParts { get; set; } = [];

    public long HighestRiskLevel { get; set; }

    /// <summary>The unfiltered text; only its author receives it.</summary>
    public string? Raw { get; set; }
}
