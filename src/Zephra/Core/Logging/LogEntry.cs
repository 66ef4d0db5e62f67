namespace Zephra.Core;

internal readonly record struct LogEntry(string LogString, string? LogContext, string? StackTrace, LogLevel Type);
