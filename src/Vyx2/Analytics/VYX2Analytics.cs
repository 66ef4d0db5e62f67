/*
 * Offers fixed calls for startup, features, timed moments, errors and the user, so that callers
 * need not know which service listens. The overloads that take an IFeature turn it into a name
 * with GetNameFromFeature and pass that to the overloads that take a string.
 */
using Vyx2.Core;

namespace Vyx2.Analytics;

/// <summary>
/// Called at moments that a service for performance and crash reports could record. There is no such service now, so nothing happens.
/// </summary>
public static class VYX2Analytics
{
    public static void Initialize()
    {
    }

    public static void EndAppStartup()
    {
    }

    public static void FeatureOpened(string featureName)
    {
    }

    public static void FeatureClosed(string featureName)
    {
    }

    /// <summary>
    /// The name is worked out before the call, so a null feature throws here although the string
    /// overload does nothing.
    /// </summary>
    public static void FeatureOpened(IFeature feature) => FeatureOpened(GetNameFromFeature(feature));

    public static void FeatureClosed(IFeature feature) => FeatureClosed(GetNameFromFeature(feature));

    /// <summary>
    /// Uses the runtime class without its namespace: a SafetyPopupFeature held as IFeature gives
    /// "SafetyPopupFeature".
    /// </summary>
    public static string GetNameFromFeature(object feature) => feature.GetType().Name;

    public static void LogBreadCrumb(string message)
    {
    }

    public static void StartMoment(string name, string? identifier = null, bool allowScreenshot = false, Dictionary<string, object>? properties = null)
    {
    }

    public static void EndMoment(string name, string? identifier = null, Dictionary<string, object>? properties = null)
    {
    }

    public static void LogError(string message, Dictionary<string, object>? properties = null, bool allowScreenshot = false)
    {
    }

    public static void SetUser(string profileId)
    {
    }

    public static void ClearUser()
    {
    }

    public static void SetUserAsPayer()
    {
    }
}
