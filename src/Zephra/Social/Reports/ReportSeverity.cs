namespace Zephra.Social;

public enum ReportSeverity
{
    Normal = 0,

    /// <summary>The report is ticked from the start.</summary>
    Harmful = 1,

    /// <summary>The report goes out without a further question.</summary>
    Dangerous = 2,
}
