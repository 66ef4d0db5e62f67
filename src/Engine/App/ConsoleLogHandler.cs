/*
 * Writes log messages to the console, those from Error upwards to the error stream.
 */
namespace Engine;

public sealed class ConsoleLogHandler : ILogHandler
{
    public void Write(LogLevel level, string message, Exception? exception)
    {
        // Joined first, so that LogRedactor also cleans the exception's text.
        var line = exception is null ? $"{level}: {message}" : $"{level}: {message}{Environment.NewLine}{exception}";
        (level >= LogLevel.Error ? Console.Error : Console.Out).WriteLine(LogRedactor.Clean(line));
    }
}
