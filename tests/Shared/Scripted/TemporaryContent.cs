namespace Engine.Testing;

/// <summary>A runtime over a content folder that the test writes.</summary>
internal sealed class TemporaryContent : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    public TemporaryContent() => Runtime = new Runtime(new RuntimeOptions { ContentFolder = folder });

    public Runtime Runtime { get; }

    public void Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose()
    {
        Runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
