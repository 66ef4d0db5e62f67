using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>
/// Sends errors and exceptions to the log collector, including those that the engine reports. Exceptions are also written to the
/// log that was in place before. All other entries are dropped, unless <see cref="TellsDeveloper"/> is set.
/// </summary>
public sealed class LogItLogger(ILogHandler defaultLogHandler) : ILogIt, ILogHandler
{
    private static readonly StaticState<bool> Developer = new(() => false);

    private readonly LogglyHandler logglyHandler = new();

    /// <summary>Whether all entries are also written to the log that was in place before, so that developers can read them.</summary>
    public static bool TellsDeveloper
    {
        get => Developer.Value;
        set => Developer.Value = value;
    }

    public static bool LogTypeEnabled(LogLevel logType) => logType is LogLevel.Error or LogLevel.Exception;

    public void LogError(string msg, string? messageContext, string? callerPath, string? callerMember, int callerLineNumber)
    {
        var place = $"{CallerPath.FileName(callerPath)}:{callerLineNumber} at {callerMember} ()";
        SendLog(msg, messageContext, place + Environment.NewLine + CallStack(), LogLevel.Error);
    }

    public void LogException(Exception e, string? context)
    {
        SendLog($"{e.GetType().Name}: {e.Message}", context, e.StackTrace, LogLevel.Exception);
        defaultLogHandler.Write(LogLevel.Exception, context ?? e.Message, e);
    }

    public void ForceLog() => logglyHandler.ForceLog();

    public void SendLog(string logString, string? context, string? stackTrace, LogLevel type)
    {
        logglyHandler.Log(logString, context, stackTrace, type);

        // Exceptions are written to that log in any case, by LogException.
        if (TellsDeveloper && type != LogLevel.Exception)
            defaultLogHandler.Write(type, context is null ? logString : $"{logString} ({context})", null);
    }

    void ILogHandler.Write(LogLevel level, string message, Exception? exception)
    {
        if (exception is not null)
            LogException(exception, message == exception.Message ? null : message);
        else if (LogTypeEnabled(level))
            SendLog(message, null, CallStack(), level);
        else if (TellsDeveloper)
            defaultLogHandler.Write(level, message, null);
    }

    /// <summary>The call stack, beginning with the code that called the logger.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static string CallStack() => new StackTrace(skipFrames: 2, fNeedFileInfo: true).ToString();
}
