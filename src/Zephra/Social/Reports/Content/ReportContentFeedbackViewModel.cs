using Zephra.UI;

namespace Zephra.Social;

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
