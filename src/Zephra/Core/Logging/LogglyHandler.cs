using System.Collections.Concurrent;
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Core;

/// <summary>
/// Sends errors and exceptions to the log collector, with secrets removed. Recent entries are not sent again. After an exception
/// nothing is sent until the scene changes, so that one broken state does not flood the collector.
/// </summary>
public sealed class LogglyHandler
{
    private const int LOG_STRING_LENGTH = 255;
    private const int MAX_LOG_STRING_SAVED = 100;
    private const string FrameworkTag = "Zephra";

    private readonly ConcurrentQueue<LogEntry> pendingLogs = new();
    private readonly Queue<int> handledLogs = new();
    private LogglyRecord? record;
    private volatile bool stopLogglyLogging;

    public LogglyHandler()
    {
        App.Scenes.Unloaded += _ => ForceLog();
        App.Loop.Add(FramePhase.Frame, Drain);
    }

    /// <summary>Accepts an entry from any thread. It is sent from the main thread.</summary>
    public void Log(string logString, string? logContext, string? stackTrace, LogLevel type)
    {
        if (!stopLogglyLogging)
            pendingLogs.Enqueue(new LogEntry(logString, logContext, stackTrace, type));
    }

    public void ForceLog() => stopLogglyLogging = false;

    private static string GenerateURL(string stackTrace)
    {
        var config = GameConfig.Instance.LogConfig;
        if (!config.HasTags())
            return $"{config.LogglyUrl}/tag/{FrameworkTag}";

        var isOfFramework = config.AlsoLogZephraErrors && stackTrace.Split('\n')[0].Contains(FrameworkTag, StringComparison.Ordinal);
        return $"{config.LogglyUrl}/tag/{(isOfFramework ? FrameworkTag + "," : "")}{config.Tags}";
    }

    private void Drain()
    {
        while (pendingLogs.TryDequeue(out var entry))
        {
            if (!LogItLogger.LogTypeEnabled(entry.Type))
                continue;
            if (entry.Type == LogLevel.Exception)
                stopLogglyLogging = true;

            try
            {
                Handle(entry);
            }
            catch (Exception)
            {
                // Reporting this failure would only create another entry that cannot be sent.
            }
        }
    }

    private void Handle(LogEntry entry)
    {
        var message = LogRedactor.Clean(entry.LogString);
        if (message.Length > LOG_STRING_LENGTH)
            message = message[..LOG_STRING_LENGTH];
        var stackTrace = LogRedactor.Clean(entry.StackTrace ?? "");

        var hash = (message + stackTrace).GetHashCode(StringComparison.Ordinal);
        if (handledLogs.Contains(hash))
            return;

        if (handledLogs.Count == MAX_LOG_STRING_SAVED)
            handledLogs.Dequeue();
        handledLogs.Enqueue(hash);

        // Created no earlier than the first entry, because the code that collects the facts about the device reports failures itself.
        record ??= new LogglyRecord(ServiceLocator.GetInstance<IDeviceInfo>());
        var context = LogRedactor.Clean(entry.LogContext ?? "");
        var request = new HttpRequestData { Url = GenerateURL(stackTrace), Verb = "POST" };
        request.SetBody(record.Create(entry.Type, message, context, stackTrace).ToString(Formatting.None));
        HttpRequest.Create(request).Send();
    }
}
