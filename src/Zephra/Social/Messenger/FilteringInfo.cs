namespace Zephra.Social;

/// <summary>What the safety filter thinks of a text.</summary>
public sealed class FilteringInfo
{
    public FilteredParts[] FilteredParts { get; set; } = [];

    public long HighestRiskLevel { get; set; }
}
