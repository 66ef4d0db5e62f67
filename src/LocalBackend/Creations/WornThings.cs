using System.Text;

namespace LocalBackend.Creations;

/// <summary>
/// Reads the file from which everybody's game draws an avatar. Games compare each worn thing with all others, so a list that nobody can
/// wear would stop them.
/// </summary>
internal static class WornThings
{
    public const string ResourceType = "rawData";

    private const int Version = 1;

    /// <summary>Those of the game's own reader.</summary>
    private const int MostThings = 200;
    private const int MostOfAThing = 10;

    private const int NumbersOfAColor = 4;

    /// <summary>By the kind of a thing, how many numbers follow it, each group with a version of its own.</summary>
    private static readonly int[][] Measures = [[], [1, 2], [1], [NumbersOfAColor], [NumbersOfAColor]];

    public static bool AreIn(Resource resource) => resource.Type.Equals(ResourceType, StringComparison.OrdinalIgnoreCase);

    /// <summary>Null for what the game never writes.</summary>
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
