using System.Collections.Frozen;
using System.IO.Compression;

namespace LocalBackend;

/// <summary>The packed content, held in memory because the game asks for most of it at every start.</summary>
internal sealed class AssetArchive
{
    private readonly FrozenDictionary<string, byte[]> _files;

    public AssetArchive(string? archiveFile)
    {
        if (archiveFile is null)
        {
            _files = FrozenDictionary<string, byte[]>.Empty;
            return;
        }

        using var archive = ZipFile.OpenRead(archiveFile);
        _files = archive.Entries.ToFrozenDictionary(entry => entry.FullName, Read);
    }

    public byte[]? Find(string path) => _files.GetValueOrDefault(path);

    private static byte[] Read(ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }
}
