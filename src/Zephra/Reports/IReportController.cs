namespace Zephra.Reports;

/// <summary>Sends what players report.</summary>
public interface IReportController
{
    void OpenHelpCenter();
}
