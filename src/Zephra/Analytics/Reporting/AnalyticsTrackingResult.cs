namespace Zephra.Analytics;

/// <param name="Duration">Whole seconds; -1 for a feature that was not in use.</param>
public readonly record struct AnalyticsTrackingResult(float Duration, bool Success);
