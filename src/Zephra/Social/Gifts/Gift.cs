namespace Zephra.Social;

/// <summary>Something that one player has given to another.</summary>
public sealed class Gift
{
    public string? Id { get; set; }
}
