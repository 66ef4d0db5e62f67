namespace Zephra.Analytics;

public sealed class AnalyticsPathManager : IAnalyticsPathManager;
