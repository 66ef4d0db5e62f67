namespace Zephra.Social;

public sealed record ReportProfileDTO : ReportDTO
{
    /// <summary>The language and country of the player who reports.</summary>
    public string? Location { get; init; }

    public string? Explanation { get; init; }
}
