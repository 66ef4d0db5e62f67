namespace Zephra.Social;

public sealed record ReportProfileDTO : ReportDTO
{
    /// <summary>The culture of the player who reports.</summary>
    public string? Location { get; init; }

    public string? Explanation { get; init; }
}
