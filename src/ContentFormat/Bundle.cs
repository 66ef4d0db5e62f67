using System.IO.Compression;

namespace ContentFormat;

/// <summary>Packs several files into one zip archive, whose bytes depend only on their names and contents.</summary>
public static class Bundle
{
    /// <summary>Far more than any real bundle has. A small archive of zeros could otherwise fill a disk.</summary>
    private const long MostBytes = 256 << 20;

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
    /// <returns>The length of all files together.</returns>
    /// <exception cref="InvalidDataException">The archive is damaged, or larger than any bundle.</exception>
    public static long Unpack(byte[] bundle, string folder)
    {
        using var zip = new ZipArchive(new MemoryStream(bundle));

        // No file gets longer than its entry says.
        var length = zip.Entries.Sum(entry => entry.Length);
        if (length > MostBytes)
            throw new InvalidDataException($"A bundle of {length} bytes is too large.");

        zip.ExtractToDirectory(folder);
        return length;
    }
}
