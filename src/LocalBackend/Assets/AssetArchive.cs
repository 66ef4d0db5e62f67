using System.Collections.Frozen;
using System.IO.Compression;

namespace LocalBackend.Assets;

/// <summary>The packed content. It is loaded into memory at the first request, because the game asks for most of it at every start.</summary>
internal sealed class AssetArchive(string? archiveFile)
{
    private readonly Lazy<FrozenDictionary<string, byte[]>> files = new(() => ReadAll(archiveFile));

    public byte[]? Find(string path) => files.Value.GetValueOrDefault(path);

    private static FrozenDictionary<string, byte[]> ReadAll(string? archiveFile)
    {
        if (archiveFile is null)
            return FrozenDictionary<string, byte[]>.Empty;

        using var archive = ZipFile.OpenRead(archiveFile);
        return archive.Entries.ToFrozenDictionary(entry => entry.FullName, Read);
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }
}
