/*
 * Checks ByteArray, which writes and reads numbers, texts and packed content in a chosen byte
 * order. Values are written to one instance, and the resulting bytes are given to a second one for
 * reading. Nothing in the bytes tells the types apart, so values must be read in the order in
 * which they were written.
 */
namespace Zephra.Tests;

public sealed class ByteArrayTests
{
    [Theory]
    [InlineData(Endianness.LittleEndian, "0100" + "02000000" + "0300000000000000" + "0000803F" + "000000000000F03F" + "03000000616263" + "0200C3A9" + "01")]
    [InlineData(Endianness.BigEndian, "0001" + "00000002" + "0000000000000003" + "3F800000" + "3FF0000000000000" + "00000003616263" + "0002C3A9" + "01")]
    public void Numbers_and_texts_have_their_bytes_in_the_order_of_the_buffer(Endianness order, string bytes)
    {
        using var written = new ByteArray(order);
        written.WriteShort(1);
        written.WriteUnsignedInt(2);
        written.WriteLong(3);
        written.WriteFloat(1f);
        written.WriteDouble(1.0);
        // Puts a length of four bytes before the text, 03000000 in little endian.
        written.WriteUTFBytes("abc");
        // Uses a length of two bytes, which counts bytes and not characters: "é" is one character
        // but C3 A9 in UTF-8, so the length is 2.
        written.WriteActionScriptUTF("é");
        written.WriteBool(true);
        Assert.Equal(bytes, Convert.ToHexString(written.ToArray()));

        using var read = new ByteArray(written.ToArray(), order);
        Assert.Equal((1, 2u, 3L), (read.ReadShort(), read.ReadUnsignedInt(), read.ReadLong()));
        Assert.Equal((1f, 1.0), (read.ReadFloat(), read.ReadDouble()));
        Assert.Equal(("abc", "é"), (read.ReadUTFBytes(), read.ReadActionScriptUTF()));
        Assert.True(read.ReadBool());
        Assert.Equal(0, read.Available);
        Assert.Throws<EndOfStreamException>(() => read.ReadInt());
    }

    [Fact]
    public void Empty_texts_and_blocks_read_back_as_null_and_damaged_lengths_give_what_is_left()
    {
        // Eight zero bytes are two lengths of zero, one for each of the reads below.
        using var empty = new ByteArray(new byte[8], Endianness.LittleEndian);
        Assert.Null(empty.ReadUTFBytes());
        Assert.Null(empty.ReadByteArray());

        // The first four bytes give the length 2147483647 while only two bytes follow. The read
        // stops at the end instead of throwing.
        using var damaged = new ByteArray([0xFF, 0xFF, 0xFF, 0x7F, 0x61, 0x62], Endianness.LittleEndian);
        Assert.Equal("ab", damaged.ReadUTFBytes());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Packed_content_is_the_same_after_unpacking(bool zlib)
    {
        using var written = new ByteArray(Endianness.LittleEndian);
        for (var i = 0; i < 1000; i++)
            written.WriteInt(i % 3);
        var plain = written.ToArray();
        if (zlib)
            written.CompressZlib();
        else
            written.CompressGZip();
        // A thousand integers take 4000 bytes, and their repeating 0, 1, 2 has to shrink below
        // 400.
        Assert.True(written.Length < plain.Length / 10);

        using var read = new ByteArray(written.ToArray(), Endianness.LittleEndian);
        if (zlib)
            read.DecompressZlib();
        else
            read.DecompressGzip();
        Assert.Equal(plain, read.ToArray());
        // Unpacking leaves the position at the start, so the first values written come first.
        Assert.Equal(0, read.ReadInt());
        Assert.Equal(1, read.ReadInt());
    }
}
