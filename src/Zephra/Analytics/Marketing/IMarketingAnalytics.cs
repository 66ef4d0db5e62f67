namespace Zephra.Analytics;

/// <summary>An external service that counts what players do. Only phones can have one.</summary>
public interface IMarketingAnalytics
{
    /// <summary>Gives null if the service can be used, or else a description of what is missing.</summary>
    Task<string?> CheckDependencies();

    void StartCollection();

    void SetUserId(string profileId);

    void LogLogin();

    void LogSignUp();

    void LogEvent(string name);

    void LogEvent(string name, string parameter, long value);
}
