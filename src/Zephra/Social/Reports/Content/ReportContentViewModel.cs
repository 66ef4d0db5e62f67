using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportContentViewModel : ViewModel
{
    public IProfile? Profile { get; private set; }

    public string? ContentId { get; private set; }

    public string? ContentType { get; private set; }

    public ReportContentViewModel WithContext(IProfile? profile, string? contentId, string contentType)
    {
        (Profile, ContentId, ContentType) = (profile, contentId, contentType);
        return this;
    }
}
