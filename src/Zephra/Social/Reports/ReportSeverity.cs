namespace Zephra.Social;

public enum ReportSeverity
{
    Normal = 0,

    /// <summary>The option to report is selected from the start.</summary>
    Harmful = 1,

    /// <summary>The report is sent at once, without further questions.</summary>
    Dangerous = 2,
}
