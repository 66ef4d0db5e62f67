namespace Zephra.Social;

/// <summary>A report has arrived, and something has followed from it.</summary>
/// <param name="profile">Who was reported.</param>
/// <param name="responseData">What has followed.</param>
public abstract class ReportFeedbackEvent(IProfile? profile, IReportResponse responseData) : EventBase
{
    public IProfile? Profile { get; } = profile;

    public IReportResponse ResponseData { get; } = responseData;
}
