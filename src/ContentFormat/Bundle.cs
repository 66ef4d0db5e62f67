using System.IO.Compression;

namespace ContentFormat;

/// <summary>Packs several files into one zip archive, whose bytes depend only on their names and contents.</summary>
public static class Bundle
{
    private static readonly DateTimeOffset SameForAll = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Write(IEnumerable<(string Name, byte[] Bytes)> files, CompressionLevel compression = CompressionLevel.Optimal)
    {
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in files)
            {
                var entry = zip.CreateEntry(name, compression);
                entry.LastWriteTime = SameForAll;
                using var stream = entry.Open();
                stream.Write(content);
            }
        }

        return bytes.ToArray();
    }

    /// <summary>Unpacks the archive into a folder. An entry whose name leads out of that folder is refused.</summary>
    /// <exception cref="InvalidDataException">The archive is damaged.</exception>
    public static void Unpack(byte[] bundle, string folder)
    {
        using var zip = new ZipArchive(new MemoryStream(bundle));
        zip.ExtractToDirectory(folder);
    }
}
