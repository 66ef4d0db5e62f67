using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace ContentFormat;

/// <summary>The game's form of texts: zlib over pairs of key and text, each with its length in bytes before it.</summary>
public static class LanguageFile
{
    /// <summary>Many times what a language takes. A short file can be unpacked to any length.</summary>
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

    /// <summary>Gives the texts by their keys; of equal keys the last counts. An empty file has none.</summary>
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

    /// <summary>A text that the end of the file cuts short is what is there of it.</summary>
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
