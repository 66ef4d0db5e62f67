using Engine;
using Zephra.Core;

namespace Gallery.Offline;

/// <summary>Shows on the console what would go to the log collector.</summary>
internal sealed class ConsoleReports : ILogIt
{
    public void LogError(string msg, string? messageContext, string? callerPath, string? callerMember, int callerLineNumber) =>
        Log.Error($"{msg} {messageContext}");

    public void LogException(Exception e, string? context) => Log.Exception(e, context ?? "");

    public void ForceLog()
    {
    }
}
