/*
 * Carries the data that the report views show: what is reported, and afterwards the response to
 * it. Four of the models are created empty and filled by WithContext, which returns the same
 * object so that creation and filling fit in one expression. The profile feedback model takes
 * everything through its constructor instead and cannot be changed later.
 */
using Zephra.Analytics;
using Zephra.Comments;
using Zephra.Profiles;
using Zephra.Views;

namespace Zephra.Reports;

public sealed class ReportProfileViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public ReportProfileViewModel WithContext(IProfile profile)
    {
        Profile = profile;
        return this;
    }
}

public sealed class ReportContentViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public string? ContentId { get; private set; }

    public string? ContentType { get; private set; }

    /// <summary>
    /// Profile and content id may be null here, but the content type is required.
    /// </summary>
    public ReportContentViewModel WithContext(IProfile? profile, string? contentId, string contentType)
    {
        (Profile, ContentId, ContentType) = (profile, contentId, contentType);
        return this;
    }
}

public sealed class ReportCommentViewModel : ViewModel
{
    public UserComment? Comment { get; private set; }

    /// <summary>
    /// False until WithContext says otherwise, so an unfilled model never offers deletion.
    /// </summary>
    public bool Deletable { get; private set; }

    public ReportCommentViewModel WithContext(UserComment comment, bool deletable)
    {
        (Comment, Deletable) = (comment, deletable);
        return this;
    }
}

public sealed class ReportContentFeedbackViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public IReportResponse? ResponseData { get; private set; }

    public ReportContentFeedbackViewModel WithContext(IProfile? profile, IReportResponse responseData)
    {
        (Profile, ResponseData) = (profile, responseData);
        return this;
    }
}

/// <summary>
/// Also hands on the report controller and the path manager, so its view needs no lookup of its
/// own.
/// </summary>
public sealed class ReportProfileFeedbackViewModel(
    IProfile? profile, IReportResponse responseData, IReportController reportController, IAnalyticsPathManager pathManager) : ViewModel
{
    public IProfile? Profile { get; } = profile;

    public IReportResponse ResponseData { get; } = responseData;

    public IReportController ReportController { get; } = reportController;

    public IAnalyticsPathManager PathManager { get; } = pathManager;
}
