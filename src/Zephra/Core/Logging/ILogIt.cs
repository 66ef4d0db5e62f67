using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>Receives the failures that features report.</summary>
public interface ILogIt
{
    void LogError(
        string msg,
        string? messageContext = null,
        [CallerFilePath] string? callerPath = null,
        [CallerMemberName] string? callerMember = null,
        [CallerLineNumber] int callerLineNumber = 0);

    void LogException(Exception e, string? context = null);

    /// <summary>Resumes sending to the log collector, which stops after an exception.</summary>
    void ForceLog();
}
