using System.IO.Compression;
using System.Text;

namespace Zephra.Core;

/// <summary>
/// Reads and writes binary data in memory. Reading and writing are separate: to read what was written, take it with
/// <see cref="ToArray"/> and create a new buffer from it.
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

    /// <summary>Copies all that is left to read in a stream.</summary>
    public ByteArray(Stream baseStream, Endianness endian)
        : this(endian)
    {
        readerMemoryStream = new MemoryStream();
        baseStream.CopyTo(readerMemoryStream);
        readerMemoryStream.Position = 0;
    }

    /// <summary>The byte order of numbers and of the lengths before texts.</summary>
    public Endianness Endian { get; set; }

    public Encoding Encoding { get; set; } = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    public long Length => (readerMemoryStream ?? writerMemoryStream)?.Length ?? 0;

    /// <summary>The number of bytes that are left to read.</summary>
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

    /// <summary>Returns all that was written; if nothing was written, the whole content for reading.</summary>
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

    /// <summary>Writes the bytes without their number in front.</summary>
    public void WriteBytes(byte[] bytes) => Writer.Write(bytes);

    /// <summary>Writes a text with its length in bytes in front, as a 32-bit number. An empty text is read back as null.</summary>
    public void WriteUTFBytes(string text)
    {
        var bytes = Encoding.GetBytes(text);
        WriteInt(bytes.Length);
        WriteBytes(bytes);
    }

    /// <summary>Writes a text with its length in bytes in front, as a 16-bit number.</summary>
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

    /// <summary>Reads up to a number of bytes; null if the number is 0.</summary>
    public byte[]? ReadBytes(int bytes)
    {
        // A damaged length must not allocate more memory than there is content.
        var content = Reader;
        return bytes == 0 ? null : content.ReadBytes((int)Math.Min(bytes, Available));
    }

    /// <summary>Reads a text with a length in bytes; null if the length is 0.</summary>
    public string? ReadUTFBytes(int value) => ReadBytes(value) is { } bytes ? Encoding.GetString(bytes) : null;

    public string? ReadUTFBytes() => ReadUTFBytes(ReadInt());

    public string? ReadActionScriptUTF() => ReadBytes(ReadUnsignedShort()) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Reads a text whose length stands in front in a variable number of bytes.</summary>
    public string ReadUTF() => ReadUTFBytes(Reader.Read7BitEncodedInt()) ?? "";

    /// <summary>Reads a block with its length in front, and returns it as a new buffer; null if the length is 0.</summary>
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
