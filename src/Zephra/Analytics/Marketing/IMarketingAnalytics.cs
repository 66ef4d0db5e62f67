namespace Zephra.Analytics;

/// <summary>An outside service that counts what players do. This machine has none; a phone can.</summary>
public interface IMarketingAnalytics
{
    /// <summary>Null when the service can be used, else what it lacks.</summary>
    Task<string?> CheckDependencies();

    void StartCollection();

    void SetUserId(string profileId);

    void LogLogin();

    void LogSignUp();

    void LogEvent(string name);

    void LogEvent(string name, string parameter, long value);
}
