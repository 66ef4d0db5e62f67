namespace Engine;

/// <summary>A content file, as passed to the functions that read it.</summary>
/// <param name="Source">The content that the file belongs to, for loading other files.</param>
public readonly record struct ResourceFile(string Name, string FullPath, Resources Source)
{
    /// <summary>The file name without folder and extension.</summary>
    public string ShortName => Path.GetFileNameWithoutExtension(Name);

    public string ReadText() => File.ReadAllText(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);
}
