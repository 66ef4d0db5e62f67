namespace Zephra.Net;

/// <summary>A reward item that the player can collect.</summary>
public sealed class RewardItemCollect
{
    public string? CollectId { get; set; }

    public string? ItemTemplateLookupId { get; set; }
}
