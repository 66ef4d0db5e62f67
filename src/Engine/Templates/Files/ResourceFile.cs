namespace Engine;

/// <summary>A file of the content folder, as a reader gets it.</summary>
/// <param name="Source">Has the files beside it.</param>
public readonly record struct ResourceFile(string Name, string FullPath, Resources Source)
{
    /// <summary>The file's name without folder and ending.</summary>
    public string ShortName => Path.GetFileNameWithoutExtension(Name);

    public string ReadText() => File.ReadAllText(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);
}
