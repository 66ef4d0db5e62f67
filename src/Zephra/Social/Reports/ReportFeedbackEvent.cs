namespace Zephra.Social;

/// <summary>Tells a player what was done after his report.</summary>
/// <param name="profile">The player who was reported.</param>
/// <param name="responseData">The actions that the service has carried out.</param>
public abstract class ReportFeedbackEvent(IProfile? profile, IReportResponse responseData) : EventBase
{
    public IProfile? Profile { get; } = profile;

    public IReportResponse ResponseData { get; } = responseData;
}
