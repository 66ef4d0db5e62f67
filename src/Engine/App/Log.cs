namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
    Exception,
}

/// <summary>Receives all that the program reports; replacing it keeps the earlier one reachable for passing on.</summary>
public interface ILogHandler
{
    void Write(LogLevel level, string message, Exception? exception);
}

/// <summary>The one way out for messages of the engine and of everything above it.</summary>
public static class Log
{
    private static readonly StaticState<ILogHandler> Current = new(() => new ConsoleLogHandler());

    public static ILogHandler Handler
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    public static void Info(string message) => Handler.Write(LogLevel.Info, message, null);

    public static void Warning(string message) => Handler.Write(LogLevel.Warning, message, null);

    public static void Error(string message) => Handler.Write(LogLevel.Error, message, null);

    public static void Exception(Exception exception, string message = "") =>
        Handler.Write(LogLevel.Exception, message.Length > 0 ? message : exception.Message, exception);
}

public sealed class ConsoleLogHandler : ILogHandler
{
    public void Write(LogLevel level, string message, Exception? exception)
    {
        var line = exception is null ? $"{level}: {message}" : $"{level}: {message}{Environment.NewLine}{exception}";
        (level >= LogLevel.Error ? Console.Error : Console.Out).WriteLine(LogRedactor.Clean(line));
    }
}
