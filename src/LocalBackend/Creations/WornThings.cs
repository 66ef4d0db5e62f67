using System.Text;

namespace LocalBackend.Creations;

/// <summary>
/// Reads the file from which the game draws an avatar. The game compares each worn thing with all others, so an extremely long list would
/// make it hang.
/// </summary>
internal static class WornThings
{
    public const string ResourceType = "rawData";

    private const int Version = 1;

    /// <summary>Most worn things of an avatar, twice as many as have a place on it. Each game in the same room has to load them all.</summary>
    private const int MostThings = 60;
    private const int MostOfAThing = 200;

    private const int NumbersOfAColor = 4;

    /// <summary>For each kind of thing, the sizes of the groups of numbers that follow it. Each group begins with a version number.</summary>
    private static readonly int[][] Measures = [[], [1, 2], [1], [NumbersOfAColor], [NumbersOfAColor]];

    public static bool AreIn(Resource resource) => resource.Type.Equals(ResourceType, StringComparison.OrdinalIgnoreCase);

    /// <summary>Reads the file; returns null if the game would never write it.</summary>
    public static ShownItem[]? Read(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        try
        {
            Expect(reader.ReadInt32() == Version);
            _ = reader.ReadBoolean();
            List<ShownItem> things = [.. List(reader, MostThings, () => Thing(reader, kind: reader.ReadInt32()))];
            foreach (var kind in (int[])[3, 4])
            {
                if (reader.ReadBoolean())
                    things.Add(Thing(reader, kind));
            }

            return [.. things];
        }
        catch (Exception problem) when (problem is IOException or InvalidDataException or FormatException)
        {
            return null;
        }
    }

    private static ShownItem Thing(BinaryReader reader, int kind)
    {
        Expect(kind >= 0 && kind < Measures.Length && reader.ReadInt32() == Version);
        var (_, _, asset) = (Text(reader), Text(reader), Text(reader));
        _ = List(reader, MostOfAThing, () => Numbers(reader, NumbersOfAColor));
        _ = List(reader, MostOfAThing, () => Text(reader));
        _ = List(reader, MostOfAThing, () => Text(reader));
        foreach (var count in Measures[kind])
        {
            Expect(reader.ReadInt32() == Version);
            Numbers(reader, count);
        }

        return ShownItem.Of(asset);
    }

    private static T[] List<T>(BinaryReader reader, int most, Func<T> read)
    {
        var count = reader.ReadInt32();
        Expect(count >= 0 && count <= most);
        return [.. Enumerable.Range(0, count).Select(_ => read())];
    }

    private static string Text(BinaryReader reader)
    {
        var length = reader.Read7BitEncodedInt();
        Expect(length >= 0 && length <= reader.BaseStream.Length - reader.BaseStream.Position);
        return Encoding.UTF8.GetString(reader.ReadBytes(length));
    }

    private static int Numbers(BinaryReader reader, int count)
    {
        for (var i = 0; i < count; i++)
            Expect(float.IsFinite(reader.ReadSingle()));
        return count;
    }

    private static void Expect(bool isSound)
    {
        if (!isSound)
            throw new InvalidDataException("No game has written this avatar.");
    }
}
