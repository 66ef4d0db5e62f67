namespace Engine;

/// <summary>Receives every log message. Whoever replaces the handler can keep the previous one and pass messages on to it.</summary>
public interface ILogHandler
{
    void Write(LogLevel level, string message, Exception? exception);
}
