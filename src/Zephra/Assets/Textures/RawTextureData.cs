namespace Zephra.Assets;

/// <summary>Names a picture of a backend service and says how to download it.</summary>
/// <param name="downloadFunc">Fetches the bytes of the PNG or JPEG file.</param>
internal sealed class RawTextureData(Func<Task<byte[]?>> downloadFunc, string filePath)
{
    public Func<Task<byte[]?>> DownloadFunc => downloadFunc;

    public string FileName { get; } = FileNameCleaner.ReplaceInvalidCharacters(filePath, '_');

    public override string ToString() => FileName;
}
