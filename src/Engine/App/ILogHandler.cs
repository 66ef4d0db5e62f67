namespace Engine;

/// <summary>Receives all that the program reports; replacing it keeps the earlier one reachable for passing on.</summary>
public interface ILogHandler
{
    void Write(LogLevel level, string message, Exception? exception);
}
