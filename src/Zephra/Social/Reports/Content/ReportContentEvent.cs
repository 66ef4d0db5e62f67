namespace Zephra.Social;

/// <summary>Opens the screens with which the player reports another player's creation.</summary>
/// <param name="profile">The creation's author.</param>
/// <param name="contentId">The creation's id.</param>
/// <param name="contentType">The creation's type; one of <see cref="ReportContentType"/>.</param>
public sealed class ReportContentEvent(Profile? profile, string? contentId, string contentType) : EventBase
{
    public Profile? Profile { get; } = profile;

    public string? ContentId { get; } = contentId;

    public string ContentType { get; } = contentType;
}
