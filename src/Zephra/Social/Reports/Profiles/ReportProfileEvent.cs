namespace Zephra.Social;

/// <summary>The player wants to report another.</summary>
public sealed class ReportProfileEvent(IProfile profile) : EventBase
{
    public IProfile Profile { get; } = profile;
}
