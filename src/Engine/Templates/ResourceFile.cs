namespace Engine;

/// <summary>A file of the content folder, as a reader gets it.</summary>
public readonly record struct ResourceFile(string Name, string FullPath)
{
    /// <summary>The file's name without folder and ending.</summary>
    public string ShortName => Path.GetFileNameWithoutExtension(Name);

    public string ReadText() => File.ReadAllText(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);
}
