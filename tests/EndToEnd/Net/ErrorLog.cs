/*
 * Collects logged messages and exception texts in one list, in order of arrival, for tests to
 * check.
 */
using Zephra.Core;

namespace EndToEnd.Net;

internal sealed class ErrorLog : ILogIt
{
    public List<string> Errors { get; } = [];

    public void LogError(string msg, string? messageContext, string? callerPath, string? callerMember, int callerLineNumber) => Errors.Add(msg);

    public void LogException(Exception e, string? context) => Errors.Add(e.ToString());

    public void ForceLog()
    {
    }
}
