/*
 * Hands each message, with its level, to the handler that is set at that moment.
 */
namespace Engine;

/// <summary>Writes the log messages of the engine and of all code above it.</summary>
public static class Log
{
    /// <summary>
    /// The factory supplies a console handler when none has been set.
    /// </summary>
    private static readonly StaticState<ILogHandler> Current = new(() => new ConsoleLogHandler());

    public static ILogHandler Handler
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    public static void Info(string message) => Handler.Write(LogLevel.Info, message, null);

    public static void Warning(string message) => Handler.Write(LogLevel.Warning, message, null);

    public static void Error(string message) => Handler.Write(LogLevel.Error, message, null);

    /// <summary>
    /// Without a message, the exception's own text takes its place; the handler gets the exception
    /// in both cases.
    /// </summary>
    public static void Exception(Exception exception, string message = "") =>
        Handler.Write(LogLevel.Exception, message.Length > 0 ? message : exception.Message, exception);
}
