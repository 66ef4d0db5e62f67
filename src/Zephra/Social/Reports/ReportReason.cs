/*
 * Defines the reasons as shared instances that pair the text for the service with a severity.
 * ReportData starts with Default, and its Complete method copies only Value into the DTO, so the
 * severity is not sent.
 */
namespace Zephra.Social;

/// <summary>The reason for a report. Compare reasons by reference, because two of them have the same value.</summary>
public sealed class ReportReason
{
    /// <summary>
    /// Private, so that no other class can create a second instance of a reason and break the
    /// comparison by reference.
    /// </summary>
    private ReportReason(string value, ReportSeverity severity) => (Value, Severity) = (value, severity);

    public static ReportReason Default { get; } = new("NoReason", ReportSeverity.Normal);

    /// <summary>
    /// Sent as "NoReason", just like Default, but a separate object, so that a player's choice of
    /// Dislike can be told from no choice at all.
    /// </summary>
    public static ReportReason Dislike { get; } = new("NoReason", ReportSeverity.Normal);

    public static ReportReason Bullying { get; } = new("Bullying", ReportSeverity.Harmful);

    public static ReportReason Cheats { get; } = new("Cheats", ReportSeverity.Harmful);

    public static ReportReason PasswordSharing { get; } = new("PasswordSharing", ReportSeverity.Harmful);

    public static ReportReason SexualBehavior { get; } = new("SexualBehavior", ReportSeverity.Harmful);

    public static ReportReason SharingPersonalInfo { get; } = new("SharingPersonalInfo", ReportSeverity.Harmful);

    public static ReportReason SharingAccounts { get; } = new("SharingAccounts", ReportSeverity.Harmful);

    public static ReportReason EndangeredChild { get; } = new("EndangeredChild", ReportSeverity.Dangerous);

    public static ReportReason SelfHarm { get; } = new("SelfHarm", ReportSeverity.Dangerous);

    public static ReportReason StolenAccount { get; } = new("StolenAccount", ReportSeverity.Dangerous);

    public static ReportReason Other { get; } = new("Other", ReportSeverity.Normal);

    /// <summary>The reason's name, as it is sent to the service.</summary>
    public string Value { get; }

    public ReportSeverity Severity { get; }
}
