namespace Zephra.Social;

/// <summary>The player wants to report what another has made.</summary>
/// <param name="profile">Who has made it.</param>
/// <param name="contentId">What he has made.</param>
/// <param name="contentType">One of <see cref="ReportContentType"/>.</param>
public sealed class ReportContentEvent(Profile? profile, string? contentId, string contentType) : EventBase
{
    public Profile? Profile { get; } = profile;

    public string? ContentId { get; } = contentId;

    public string ContentType { get; } = contentType;
}
