namespace Zephra.Analytics;

/// <summary>Reports the milestones that marketing counts.</summary>
public sealed class ExternalAdsManager
{
    private static readonly StaticState<ExternalAdsManager> Current = new(() => new ExternalAdsManager());

    public static ExternalAdsManager Instance => Current.Value;
}
