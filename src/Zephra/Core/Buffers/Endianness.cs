/*
 * Names the two byte orders that ByteArray can use for multi-byte numbers.
 */
namespace Zephra.Core;

public enum Endianness
{
    LittleEndian = 0,
    BigEndian = 1,
}
