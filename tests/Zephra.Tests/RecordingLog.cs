using Zephra.Core;

namespace Zephra.Tests;

/// <summary>Takes the logger's place and remembers what was reported.</summary>
internal sealed class RecordingLog : ILogIt
{
    public List<string> Errors { get; } = [];

    /// <summary>What was said besides the errors.</summary>
    public List<string?> ErrorContexts { get; } = [];

    public List<Exception> Exceptions { get; } = [];

    /// <summary>What was said of the exceptions.</summary>
    public List<string?> Contexts { get; } = [];

    /// <summary>Lets the code under test find a log by look-up.</summary>
    public static RecordingLog Install()
    {
        var log = new RecordingLog();
        ServiceLocator.GetInstance<IInjector>().Register<ILogIt>(log);
        return log;
    }

    public void LogError(string msg, string? messageContext, string? callerPath, string? callerMember, int callerLineNumber)
    {
        Errors.Add(msg);
        ErrorContexts.Add(messageContext);
    }

    public void LogException(Exception e, string? context)
    {
        Exceptions.Add(e);
        Contexts.Add(context);
    }

    public void ForceLog()
    {
    }
}
