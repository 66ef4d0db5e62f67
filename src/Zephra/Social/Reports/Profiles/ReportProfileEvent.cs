namespace Zephra.Social;

/// <summary>Opens the screens with which the player reports another player.</summary>
public sealed class ReportProfileEvent(IProfile profile) : EventBase
{
    public IProfile Profile { get; } = profile;
}
