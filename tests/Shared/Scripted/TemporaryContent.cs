/*
 * Starts a Runtime on a new temporary folder, which Write fills and Dispose deletes.
 */
namespace Engine.Testing;

/// <summary>A runtime over a content folder that the test writes.</summary>
internal sealed class TemporaryContent : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    public TemporaryContent(Func<RuntimeOptions, RuntimeOptions>? complete = null)
    {
        var options = new RuntimeOptions { ContentFolder = folder };
        // The callback receives options that already name the folder, and what it returns replaces
        // them.
        Runtime = new Runtime(complete?.Invoke(options) ?? options);
    }

    public Runtime Runtime { get; }

    public void Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose()
    {
        // The runtime ends first, so it is no longer running on the folder when that is deleted.
        Runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
