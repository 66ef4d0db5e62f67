using Zephra.Social;

namespace Zephra.Creations;

/// <summary>One page of the players who have reacted to a creation.</summary>
public sealed class ReactorsData
{
    public List<ProfileGraphData> Nodes { get; set; } = [];

    public PageInfo PageInfo { get; set; } = new();
}
