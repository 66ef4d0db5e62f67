/*
 * Carries a report about a player, with his explanation and the reporter's culture as location.
 */
namespace Zephra.Social;

public sealed record ReportProfileData : ReportData
{
    public string? Explanation { get; init; }

    public static implicit operator ReportProfileDTO(ReportProfileData data) =>
        data.Complete(new ReportProfileDTO { Location = Reporter?.Culture, Explanation = data.Explanation });
}
