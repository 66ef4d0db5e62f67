using System.IO.Compression;
using System.Text;

namespace Zephra.Core;

/// <summary>
/// A binary reader and writer in memory. The two sides are apart: what was written is taken out with
/// <see cref="ToArray"/> and read through a new buffer.
/// </summary>
public sealed class ByteArray : IDisposable
{
    private MemoryStream? readerMemoryStream;
    private MemoryStream? writerMemoryStream;
    private BinaryReader? reader;
    private BinaryWriter? writer;

    public ByteArray(Endianness endian) => Endian = endian;

    public ByteArray(byte[] bytes, Endianness endian)
        : this(endian) => readerMemoryStream = new MemoryStream(bytes);

    /// <summary>Takes a copy of all that the stream still holds.</summary>
    public ByteArray(Stream baseStream, Endianness endian)
        : this(endian)
    {
        readerMemoryStream = new MemoryStream();
        baseStream.CopyTo(readerMemoryStream);
        readerMemoryStream.Position = 0;
    }

    /// <summary>The order of numbers and of the lengths before texts.</summary>
    public Endianness Endian { get; set; }

    public Encoding Encoding { get; set; } = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    public long Length => (readerMemoryStream ?? writerMemoryStream)?.Length ?? 0;

    /// <summary>How many bytes are left to read.</summary>
    public long Available => readerMemoryStream is { } content ? content.Length - content.Position : 0;

    public long Position
    {
        get => (readerMemoryStream ?? writerMemoryStream)?.Position ?? 0;
        set
        {
            if (readerMemoryStream is not null)
                readerMemoryStream.Position = value;
            if (writerMemoryStream is not null)
                writerMemoryStream.Position = value;
        }
    }

    private BinaryWriter Writer => writer ??= new BinaryWriter(writerMemoryStream ??= new MemoryStream(), Encoding);

    private BinaryReader Reader => reader ??= new BinaryReader(
        readerMemoryStream ?? throw new ArgumentException("This buffer holds nothing to read."), Encoding);

    /// <summary>All that was written, or else all that there is to read.</summary>
    public byte[] ToArray() => (writerMemoryStream ?? readerMemoryStream)?.ToArray() ?? [];

    public void Dispose()
    {
        readerMemoryStream?.Dispose();
        writerMemoryStream?.Dispose();
        readerMemoryStream = null;
        writerMemoryStream = null;
        reader = null;
        writer = null;
    }

    public void WriteByte(byte value) => Writer.Write(value);

    public void WriteBool(bool value) => Writer.Write(value);

    public void WriteShort(short value) => Writer.WriteInt16(value, Endian);

    public void WriteUnsignedShort(ushort value) => Writer.WriteUInt16(value, Endian);

    public void WriteInt(int value) => Writer.WriteInt32(value, Endian);

    public void WriteUnsignedInt(uint value) => Writer.WriteUInt32(value, Endian);

    public void WriteLong(long value) => Writer.WriteInt64(value, Endian);

    public void WriteUnsignedLong(ulong value) => Writer.WriteUInt64(value, Endian);

    public void WriteFloat(float value) => Writer.WriteFloat(value, Endian);

    public void WriteDouble(double value) => Writer.WriteDouble(value, Endian);

    /// <summary>Writes the bytes as they are, without their number.</summary>
    public void WriteBytes(byte[] bytes) => Writer.Write(bytes);

    /// <summary>Writes a text behind its length in bytes, 32 bits wide. An empty text reads back as null.</summary>
    public void WriteUTFBytes(string text)
    {
        var bytes = Encoding.GetBytes(text);
        WriteInt(bytes.Length);
        WriteBytes(bytes);
    }

    /// <summary>Writes a text behind its length in bytes, 16 bits wide.</summary>
    public void WriteActionScriptUTF(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        if (bytes.Length > ushort.MaxValue)
            throw new ArgumentException($"A text of {bytes.Length} bytes is too long for a length of 16 bits.", nameof(text));

        WriteUnsignedShort((ushort)bytes.Length);
        WriteBytes(bytes);
    }

    public byte ReadByte() => Reader.ReadByte();

    public bool ReadBool() => Reader.ReadBoolean();

    public short ReadShort() => Reader.ReadInt16(Endian);

    public ushort ReadUnsignedShort() => Reader.ReadUInt16(Endian);

    public int ReadInt() => Reader.ReadInt32(Endian);

    public uint ReadUnsignedInt() => Reader.ReadUInt32(Endian);

    public long ReadLong() => Reader.ReadInt64(Endian);

    public ulong ReadUnsignedLong() => Reader.ReadUInt64(Endian);

    public float ReadFloat() => Reader.ReadFloat(Endian);

    public double ReadDouble() => Reader.ReadDouble(Endian);

    /// <summary>Reads up to that many bytes; null for none.</summary>
    public byte[]? ReadBytes(int bytes)
    {
        // A damaged length must not ask for more memory than there is content.
        var content = Reader;
        return bytes == 0 ? null : content.ReadBytes((int)Math.Min(bytes, Available));
    }

    /// <summary>Reads a text of that many bytes; null for none.</summary>
    public string? ReadUTFBytes(int value) => ReadBytes(value) is { } bytes ? Encoding.GetString(bytes) : null;

    public string? ReadUTFBytes() => ReadUTFBytes(ReadInt());

    public string? ReadActionScriptUTF() => ReadBytes(ReadUnsignedShort()) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Reads a text behind a length that takes as many bytes as it needs.</summary>
    public string ReadUTF() => ReadUTFBytes(Reader.Read7BitEncodedInt()) ?? "";

    /// <summary>Reads a block behind its length as a buffer of its own; null for none.</summary>
    public ByteArray? ReadByteArray()
    {
        var length = ReadInt();
        return length < 1 ? null : new ByteArray(ReadBytes(length)!, Endian);
    }

    public void CompressZlib() => Compress(static target => new ZLibStream(target, CompressionLevel.Optimal, leaveOpen: true));

    public void CompressGZip() => Compress(static target => new GZipStream(target, CompressionLevel.Optimal, leaveOpen: true));

    public void DecompressZlib() => Decompress(static source => new ZLibStream(source, CompressionMode.Decompress));

    public void DecompressGzip() => Decompress(static source => new GZipStream(source, CompressionMode.Decompress));

    private void Compress(Func<Stream, Stream> open)
    {
        if (writerMemoryStream is not { Length: > 0 } written)
            return;

        var content = written.ToArray();
        written.SetLength(0);
        using var compressor = open(written);
        compressor.Write(content);
    }

    private void Decompress(Func<Stream, Stream> open)
    {
        if (readerMemoryStream is not { Length: > 0 } packed)
            return;

        var content = new MemoryStream();
        using (var decompressor = open(packed))
            decompressor.CopyTo(content);
        content.Position = 0;
        readerMemoryStream = content;
        reader = null;
    }
}
