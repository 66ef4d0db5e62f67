using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Vyx2.Creations;

/// <summary>Decodes the stream of a document, for the game and for the backend, which must find the same in it.</summary>
internal static class DocumentStream
{
    public static SerializationRecord Decode(byte[] stream, out IReadOnlyDictionary<SerializationRecordId, SerializationRecord> records)
    {
        try
        {
            return NrbfDecoder.Decode(new MemoryStream(stream), out records);
        }
        catch (SerializationException)
        {
            return NrbfDecoder.Decode(WithoutRuns(stream), out records);
        }
    }

    /// <summary>
    /// Replaces runs of nulls by single ones in arrays of arrays, the only ones in which the decoder accepts no runs. The stream at most doubles, since
    /// a run takes a few bytes at any length.
    /// </summary>
    private static MemoryStream WithoutRuns(ReadOnlySpan<byte> rest)
    {
        var written = new MemoryStream(rest.Length);
        var most = 2L * rest.Length;
        for (var itemsLeft = 0L; rest.Length > 0;)
        {
            var (size, nulls) = itemsLeft > 0 ? ReadItem(rest) : default;
            if (size == 0 || nulls > itemsLeft || written.Length + nulls > most)
            {
                (size, itemsLeft) = ReadBeginning(rest);
                nulls = 0;
            }
            else
            {
                itemsLeft -= Math.Max(nulls, 1);
            }

            written.Write(nulls == 0 ? rest[..size] : Enumerable.Repeat((byte)SerializationRecordType.ObjectNull, (int)nulls).ToArray());
            rest = rest[size..];
        }

        written.Position = 0;
        return written;
    }

    /// <summary>Returns the size of what describes an array of arrays, and the number of its items; or one byte, if none begins here.</summary>
    private static (int Size, long Items) ReadBeginning(ReadOnlySpan<byte> bytes) =>
        bytes is [(byte)SerializationRecordType.BinaryArray, _, _, _, _, 1, 1, 0, 0, 0, _, _, _, _, var kind, var name, ..]
            ? (Math.Min(bytes.Length, kind == 3 ? 16 + name : 16), BitConverter.ToInt32(bytes[10..]))
            : (1, 0);

    /// <summary>Returns a size of 0 if no item begins here.</summary>
    private static (int Size, long Nulls) ReadItem(ReadOnlySpan<byte> bytes) => bytes switch
    {
        [(byte)SerializationRecordType.MemberReference, _, _, _, _, ..] => (5, 0),
        [(byte)SerializationRecordType.ObjectNull, ..] => (1, 1),
        [(byte)SerializationRecordType.ObjectNullMultiple256, var count, ..] => (2, count),
        [(byte)SerializationRecordType.ObjectNullMultiple, _, _, _, _, ..] => (5, BitConverter.ToUInt32(bytes[1..])),
        _ => default,
    };
}
