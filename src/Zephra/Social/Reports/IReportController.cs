namespace Zephra.Social;

/// <summary>Sends what players report.</summary>
public interface IReportController
{
    void OpenHelpCenter();
}
