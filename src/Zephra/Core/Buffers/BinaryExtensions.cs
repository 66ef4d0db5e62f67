/*
 * Adds versions with a byte order to the number methods of BinaryWriter and BinaryReader. For
 * big-endian, integers are swapped around the standard little-endian call, and any other order
 * leaves them as they are. Unsigned types borrow the signed method of the same width, and
 * floating-point numbers are written through their bits. A value survives a round trip only if
 * writer and reader use the same order.
 */
using System.Buffers.Binary;

namespace Zephra.Core;

/// <summary>Lets standard binary readers and writers, which only know little-endian numbers, use either byte order.</summary>
public static class BinaryExtensions
{
    /// <summary>
    /// For big-endian, 0x0102 is swapped to 0x0201, which the little-endian writer stores as 01 02.
    /// </summary>
    public static void WriteInt16(this BinaryWriter writer, short value, Endianness order) =>
        writer.Write(order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value);

    /// <summary>
    /// The cast keeps the bits: 65535 becomes -1, and both are stored as FF FF.
    /// </summary>
    public static void WriteUInt16(this BinaryWriter writer, ushort value, Endianness order) => writer.WriteInt16((short)value, order);

    /// <summary>
    /// For big-endian, 1 becomes 0x01000000 and is stored as 00 00 00 01.
    /// </summary>
    public static void WriteInt32(this BinaryWriter writer, int value, Endianness order) =>
        writer.Write(order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value);

    public static void WriteUInt32(this BinaryWriter writer, uint value, Endianness order) => writer.WriteInt32((int)value, order);

    public static void WriteInt64(this BinaryWriter writer, long value, Endianness order) =>
        writer.Write(order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value);

    public static void WriteUInt64(this BinaryWriter writer, ulong value, Endianness order) => writer.WriteInt64((long)value, order);

    /// <summary>
    /// Swaps the bits as an integer, because ReverseEndianness takes no float. 1.0 has the bits
    /// 0x3F800000, stored as 3F 80 00 00 in big-endian order.
    /// </summary>
    public static void WriteFloat(this BinaryWriter writer, float value, Endianness order) =>
        writer.WriteInt32(BitConverter.SingleToInt32Bits(value), order);

    public static void WriteDouble(this BinaryWriter writer, double value, Endianness order) =>
        writer.WriteInt64(BitConverter.DoubleToInt64Bits(value), order);

    /// <summary>Writes a block of bytes, in reverse if the order is big-endian.</summary>
    public static void WriteBytes(this BinaryWriter writer, byte[] bytes, Endianness order) =>
        writer.Write(order == Endianness.BigEndian ? [.. bytes.AsEnumerable().Reverse()] : bytes);

    public static short ReadInt16(this BinaryReader reader, Endianness order)
    {
        // Consumes two bytes in either order, and throws at the end of the stream.
        var value = reader.ReadInt16();
        return order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value;
    }

    /// <summary>
    /// Reverses the cast of WriteUInt16, so -1 becomes 65535 again.
    /// </summary>
    public static ushort ReadUInt16(this BinaryReader reader, Endianness order) => (ushort)reader.ReadInt16(order);

    public static int ReadInt32(this BinaryReader reader, Endianness order)
    {
        var value = reader.ReadInt32();
        return order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value;
    }

    public static uint ReadUInt32(this BinaryReader reader, Endianness order) => (uint)reader.ReadInt32(order);

    public static long ReadInt64(this BinaryReader reader, Endianness order)
    {
        var value = reader.ReadInt64();
        return order == Endianness.BigEndian ? BinaryPrimitives.ReverseEndianness(value) : value;
    }

    public static ulong ReadUInt64(this BinaryReader reader, Endianness order) => (ulong)reader.ReadInt64(order);

    /// <summary>
    /// At the end of the stream ReadBytes may return fewer than four bytes, and the big-endian
    /// conversion then throws an ArgumentOutOfRangeException; ReadSingle throws an
    /// EndOfStreamException instead.
    /// </summary>
    public static float ReadFloat(this BinaryReader reader, Endianness order) =>
        order == Endianness.BigEndian ? BinaryPrimitives.ReadSingleBigEndian(reader.ReadBytes(sizeof(float))) : reader.ReadSingle();

    /// <summary>
    /// Needs eight bytes, and a short stream fails as in ReadFloat.
    /// </summary>
    public static double ReadDouble(this BinaryReader reader, Endianness order) =>
        order == Endianness.BigEndian ? BinaryPrimitives.ReadDoubleBigEndian(reader.ReadBytes(sizeof(double))) : reader.ReadDouble();
}
