using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>Where every feature reports its failures.</summary>
public interface ILogIt
{
    void LogError(
        string msg,
        string? messageContext = null,
        [CallerFilePath] string? callerPath = null,
        [CallerMemberName] string? callerMember = null,
        [CallerLineNumber] int callerLineNumber = 0);

    void LogException(Exception e, string? context = null);

    /// <summary>Lets the remote sender go on after an exception has silenced it.</summary>
    void ForceLog();
}
