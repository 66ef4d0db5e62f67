/*
 * Walks a BSON document once without building anything, and throws InvalidDataException at the
 * first thing that does not fit. Check hands the span to SkipDocument, which calls SkipValue for
 * each member, and that calls SkipDocument again for nested documents and arrays. The methods
 * share one span by reference: Take cuts bytes off its front, so each call begins where the last
 * one ended.
 */
using System.Buffers.Binary;
using System.Text.Unicode;

namespace Zephra.Creations;

/// <summary>
/// Checks the lengths in a downloaded BSON document before the library reads it, since the library reserves as much memory as a
/// length claims.
/// </summary>
internal static class BsonLengths
{
    /// <summary>
    /// Bounds the recursion: depths 0 to 31 pass, so a document may have 32 levels, counting the
    /// outermost.
    /// </summary>
    private const int MaxDepth = 32;
    private const byte OldBinarySubtype = 2;

    private enum Kind : byte
    {
        Double = 0x01,
        Text = 0x02,
        Document = 0x03,
        Array = 0x04,
        Binary = 0x05,
        Undefined = 0x06,
        ObjectId = 0x07,
        Boolean = 0x08,
        Date = 0x09,
        Null = 0x0A,
        Int32 = 0x10,
        Timestamp = 0x11,
        Int64 = 0x12,
    }

    /// <exception cref="InvalidDataException">A length does not fit the bytes that are left.</exception>
    public static void Check(ReadOnlySpan<byte> bytes) => SkipDocument(ref bytes, 0);

    private static void SkipDocument(ref ReadOnlySpan<byte> bytes, int depth)
    {
        // The length counts its own four bytes. An empty document is 05 00 00 00 00: the claim of
        // 5 leaves one byte to take, the closing zero.
        var members = Take(ref bytes, TakeLength(ref bytes) - sizeof(int));
        Require(depth < MaxDepth && members is [.., 0]);

        members = members[..^1];
        while (!members.IsEmpty)
        {
            var kind = (Kind)Take(ref members, 1)[0];
            // A name without a closing zero gives -1 + 1 = 0, and SkipText refuses an empty slice.
            SkipText(ref members, members.IndexOf((byte)0) + 1);
            SkipValue(ref members, kind, depth);
        }
    }

    private static void SkipValue(ref ReadOnlySpan<byte> bytes, Kind kind, int depth)
    {
        switch (kind)
        {
            case Kind.Document or Kind.Array:
                SkipDocument(ref bytes, depth + 1);
                break;
            case Kind.Text:
                SkipText(ref bytes, TakeLength(ref bytes));
                break;
            case Kind.Binary:
                var length = TakeLength(ref bytes);
                var subtype = Take(ref bytes, 1)[0];
                var data = Take(ref bytes, length);
                // This subtype repeats the length inside its data: an outer length of 10 needs an
                // inner one of 6.
                Require(subtype != OldBinarySubtype || TakeLength(ref data) == length - sizeof(int));
                break;
            default:
                Take(ref bytes, SizeOf(kind));
                break;
        }
    }

    private static int SizeOf(Kind kind) => kind switch
    {
        Kind.Null or Kind.Undefined => 0,
        Kind.Boolean => 1,
        Kind.Int32 => 4,
        Kind.Double or Kind.Date or Kind.Timestamp or Kind.Int64 => 8,
        Kind.ObjectId => 12,
        _ => throw new InvalidDataException($"Creations hold no BSON values of kind {kind}."),
    };

    /// <summary>
    /// The length includes the closing zero, so "ab" claims 3, and a claim of 0 fails.
    /// </summary>
    private static void SkipText(ref ReadOnlySpan<byte> bytes, int length) => Require(Take(ref bytes, length) is [.. var text, 0] && Utf8.IsValid(text));

    private static int TakeLength(ref ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadInt32LittleEndian(Take(ref bytes, sizeof(int)));

    private static ReadOnlySpan<byte> Take(scoped ref ReadOnlySpan<byte> bytes, int length)
    {
        Require(length >= 0 && length <= bytes.Length);
        var taken = bytes[..length];
        bytes = bytes[length..];
        return taken;
    }

    private static void Require(bool condition)
    {
        if (!condition)
            throw new InvalidDataException("The bytes are no BSON document.");
    }
}
