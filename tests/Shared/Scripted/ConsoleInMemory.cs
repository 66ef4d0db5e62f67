namespace Engine.Testing;

/// <summary>Takes the console's place and remembers what was written.</summary>
internal sealed class ConsoleInMemory : ILogHandler
{
    public List<string> Messages { get; } = [];

    public static ConsoleInMemory Install()
    {
        var console = new ConsoleInMemory();
        Log.Handler = console;
        return console;
    }

    public void Write(LogLevel level, string message, Exception? exception) => Messages.Add(message);
}
