using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace ContentPacker;

/// <summary>The game's form of texts: zlib over pairs of key and text, each with its length in bytes before it.</summary>
internal static class LanguageFile
{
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

    private static void WriteText(Stream stream, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        stream.Write(length);
        stream.Write(bytes);
    }
}
