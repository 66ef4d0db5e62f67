using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace ContentFormat;

/// <summary>Reads and writes the game's text files: pairs of key and text, each with its length in bytes before it, compressed with zlib.</summary>
public static class LanguageFile
{
    /// <summary>Limit for the unpacked size, far above what a language needs. Without a limit, a small file could unpack to any size.</summary>
    private const int MostBytes = 64 * 1024 * 1024;

    public static byte[] Write(IEnumerable<KeyValuePair<string, string>> texts)
    {
        using var bytes = new MemoryStream();
        using (var zlib = new ZLibStream(bytes, CompressionLevel.Optimal, leaveOpen: true))
        {
            foreach (var (key, text) in texts)
            {
                WriteText(zlib, key);
                WriteText(zlib, text);
            }
        }

        return bytes.ToArray();
    }

    /// <summary>Reads the texts by their keys. If a key occurs twice, the last text counts. An empty file has no texts.</summary>
    /// <param name="maybeGzip">Whether older files, which are packed as gzip, are read too.</param>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static Dictionary<string, string> Read(byte[] file, bool maybeGzip = false)
    {
        var rest = Unpack(file, maybeGzip).AsSpan();
        var texts = new Dictionary<string, string>();
        while (!rest.IsEmpty)
        {
            var key = ReadText(ref rest);
            if (key.Length == 0)
                throw new InvalidDataException("A text has no key.");

            texts[key] = ReadText(ref rest);
        }

        return texts;
    }

    private static byte[] Unpack(byte[] file, bool maybeGzip)
    {
        if (file.Length == 0)
            return file;

        try
        {
            return ReadAll(new ZLibStream(new MemoryStream(file), CompressionMode.Decompress));
        }
        catch (InvalidDataException) when (maybeGzip)
        {
            return ReadAll(new GZipStream(new MemoryStream(file), CompressionMode.Decompress));
        }
    }

    private static byte[] ReadAll(Stream packed)
    {
        using (packed)
        {
            using var bytes = new MemoryStream();
            var part = new byte[64 * 1024];
            while (packed.Read(part) is > 0 and var count)
            {
                if (bytes.Length + count > MostBytes)
                    throw new InvalidDataException("The texts are too long.");
                bytes.Write(part, 0, count);
            }

            return bytes.ToArray();
        }
    }

    private static void WriteText(Stream stream, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        stream.Write(length);
        stream.Write(bytes);
    }

    /// <summary>Reads one text. If the file ends in the middle of it, the part that is there counts.</summary>
    private static string ReadText(ref Span<byte> rest)
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(rest, out var length) || length < 0)
            throw new InvalidDataException("The length of a text is damaged.");

        rest = rest[sizeof(int)..];
        length = Math.Min(length, rest.Length);
        var text = Encoding.UTF8.GetString(rest[..length]);
        rest = rest[length..];
        return text;
    }
}
