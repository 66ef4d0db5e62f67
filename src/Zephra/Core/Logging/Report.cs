using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Zephra.Core;

/// <summary>Reports the failures of all features. As long as there is no logger, they go to the engine's log.</summary>
[StackTraceHidden]
public static class Report
{
    public static void Error(
        string failure,
        string? context = null,
        [CallerFilePath] string? callerPath = null,
        [CallerMemberName] string? callerMember = null,
        [CallerLineNumber] int callerLineNumber = 0)
    {
        if (ServiceLocator.Find<ILogIt>() is { } logger)
            logger.LogError(failure, context, callerPath, callerMember, callerLineNumber);
        else
            Log.Error($"{CallerPath.FileName(callerPath)}:{callerLineNumber} at {callerMember} (). {failure}{(context is null ? "" : $" ({context})")}");
    }

    /// <summary>Reports an exception, together with its consequence for the player or the program. What ends only because the game is closed is no failure.</summary>
    public static void Exception(Exception e, string? failure = null)
    {
        if (e is OperationCanceledException && App.Current is { Lifecycle.IsQuitting: true })
            return;

        if (ServiceLocator.Find<ILogIt>() is { } logger)
            logger.LogException(e, failure);
        else
            Log.Exception(e, failure ?? "");
    }
}
