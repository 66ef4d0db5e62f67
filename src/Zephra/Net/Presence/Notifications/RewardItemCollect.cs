namespace Zephra.Net;

/// <summary>A thing that waits to be taken.</summary>
public sealed class RewardItemCollect
{
    public string? CollectId { get; set; }

    public string? ItemTemplateLookupId { get; set; }
}
