using Engine;

namespace EndToEnd.Creations;

/// <summary>Takes the place of the engine's log, and keeps what is more than news.</summary>
internal sealed class Warnings : List<string>, ILogHandler
{
    public Warnings() => Log.Handler = this;

    public void AssertNone() => Assert.True(Count == 0, string.Join('\n', this));

    public void Write(LogLevel level, string message, Exception? exception)
    {
        if (level != LogLevel.Info)
            Add($"{message} {exception}");
    }
}
