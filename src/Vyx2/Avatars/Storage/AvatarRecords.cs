/*
 * Supplies the building blocks of the binary avatar format as extension methods. Texts and lists
 * are preceded by their length, which Fitting compares with the bytes that are left before any
 * content is read. The stream holds no field names, so values must be read in exactly the order
 * and with the types in which they were written.
 */
using System.Text;

namespace Vyx2.Avatars;

/// <summary>Reads and writes the values of stored avatars. Reading checks everything, because the data may come from any player.</summary>
internal static class AvatarRecords
{
    /// <summary>The maximum number of colours, types or tags of an item. No real item has as many.</summary>
    private const int MostOfAnItem = 200;

    /// <summary>
    /// Null is stored as a text of length zero, so it comes back as an empty text and not as null.
    /// </summary>
    public static void WriteText(this BinaryWriter writer, string? text) => writer.Write(text ?? "");

    public static void WriteColor(this BinaryWriter writer, Color color)
    {
        writer.Write(color.R);
        writer.Write(color.G);
        writer.Write(color.B);
        writer.Write(color.A);
    }

    public static void WriteList<T>(this BinaryWriter writer, IReadOnlyList<T> list, Action<BinaryWriter, T> write)
    {
        writer.Write(list.Count);
        foreach (var entry in list)
            write(writer, entry);
    }

    public static void ExpectVersion(this BinaryReader reader, int expected, string owner)
    {
        var version = reader.ReadInt32();
        if (version != expected)
            throw new InvalidDataException($"[{owner}]: version not supported {version}");
    }

    /// <summary>
    /// Matches BinaryWriter's own text format, a 7-bit encoded byte count followed by UTF-8. Taking
    /// it apart here lets Fitting refuse a false length before the bytes are requested.
    /// </summary>
    public static string ReadText(this BinaryReader reader) => Encoding.UTF8.GetString(reader.ReadBytes(reader.Fitting(reader.Read7BitEncodedInt())));

    public static float ReadNumber(this BinaryReader reader)
    {
        // NaN and the infinities are valid bit patterns of a float, so they must be refused
        // explicitly.
        var number = reader.ReadSingle();
        return float.IsFinite(number) ? number : throw new InvalidDataException("A stored avatar has a number that is not finite.");
    }

    public static Color ReadColor(this BinaryReader reader) => new(reader.ReadNumber(), reader.ReadNumber(), reader.ReadNumber(), reader.ReadNumber());

    public static List<T> ReadList<T>(this BinaryReader reader, Func<BinaryReader, T> read, int most = MostOfAnItem)
    {
        var list = new List<T>();
        // Works as a first limit because an entry takes at least one byte. With 100 bytes left, a
        // count of 150 fails here; with 1000 left, 250 passes but exceeds the default limit of 200
        // below.
        var count = reader.Fitting(reader.ReadInt32());
        if (count > most)
            throw new InvalidDataException($"A stored avatar has {count} of something of which nobody has more than {most}.");

        for (var left = count; left > 0; left--)
            list.Add(read(reader));
        return list;
    }

    /// <summary>
    /// Needs a stream that knows its length and position, such as the MemoryStream in ParseRaw.
    /// Zero is accepted even at the end.
    /// </summary>
    private static int Fitting(this BinaryReader reader, int count) => count >= 0 && count <= reader.BaseStream.Length - reader.BaseStream.Position
        ? count
        : throw new InvalidDataException($"A stored avatar announces {count} of something, which it does not hold.");
}
