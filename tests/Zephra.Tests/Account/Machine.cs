/*
 * Lets tests end the program and start it again on the same data. Each start builds a new runtime
 * over one temporary folder and, unless a test passes another, the same in-memory safe. Disposing
 * the machine ends the last runtime before it deletes the folder.
 */
using Engine.Storage;

namespace Zephra.Tests;

/// <summary>A machine on which the program can be started again: its files and its safe stay.</summary>
internal sealed class Machine : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("machine").FullName;
    private Runtime runtime;

    /// <summary>
    /// The folder and the safe are set by initializers, which run before this body, so Start can
    /// already use both.
    /// </summary>
    public Machine() => runtime = Start();

    public MemorySecrets Safe { get; } = new();

    /// <summary>
    /// Replaced at each start, so it holds what was logged since the last one.
    /// </summary>
    public RecordingLog Log { get; private set; } = null!;

    public void Restart(PlayPlace? place = null, ISecretStore? safe = null)
    {
        runtime.Dispose();
        runtime = Start(safe);
        // Set after the start, so that without a given place the one found after the start stays.
        PlayPlace.Current = place ?? PlayPlace.Current;
    }

    public void Wait(TimeSpan time) => runtime.Loop.Step(time.TotalSeconds);

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>All that plain files hold, as text.</summary>
    public string ReadFiles() => string.Concat(
        Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => File.ReadAllText(file, System.Text.Encoding.Latin1)));

    private Runtime Start(ISecretStore? safe = null)
    {
        var started = new Runtime(new RuntimeOptions { DataFolder = folder, Secrets = safe ?? Safe });
        Log = RecordingLog.Install();
        _ = new EventBus(ServiceLocator.GetInstance<IInjector>());
        return started;
    }
}
