namespace Engine;

/// <summary>A file of the content folder, as a reader gets it.</summary>
public readonly record struct ResourceFile(string Name, string FullPath)
{
    public string ReadText() => File.ReadAllText(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);
}
