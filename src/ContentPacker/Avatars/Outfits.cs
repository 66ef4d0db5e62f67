/*
 * Turns a JSON file, in which each outfit is a list of text lines, into one binary file per
 * outfit. Read joins a line with its seed item to make a Piece, and Write puts the pieces into one
 * BinaryWriter that the smaller methods share. Fields carry no names, so the order of the write
 * calls is the format: moving or adding one shifts everything after it.
 */
using Engine;

namespace ContentPacker.Avatars;

/// <summary>Packs the outfits that new players can choose from, in the format of stored avatars.</summary>
internal static class Outfits
{
    private const string Source = $"{AvatarSources.Folder}/outfits.json";
    /// <summary>
    /// Written at the head of the outfit, of each item and of each group of numbers, and before a
    /// body colour, so a new value changes all of these at once.
    /// </summary>
    private const int Version = 1;

    /// <summary>The numbers that stand for kinds of items in a stored avatar.</summary>
    private enum Kind
    {
        Plain = 0,
        Eyes = 1,
        Sizable = 2,
    }

    public static IEnumerable<ContentFile> Make(string contentFolder, IReadOnlyList<SeedItem> seed)
    {
        if (!File.Exists(Path.Combine(contentFolder, Source)))
            return [];

        var tags = new TagWords(contentFolder);
        // Outfits are converted only while the result is enumerated, so a bad line throws there
        // and not in the call to Make.
        return JsonFile.Read<Dictionary<string, string[]>>(contentFolder, Source).Select(outfit => new ContentFile(
            $"outfits/{outfit.Key}.bytes",
            Write(outfit.Key.StartsWith("boy", StringComparison.Ordinal), [.. outfit.Value.Select(line => Read(line, seed, tags))])));
    }

    /// <summary>
    /// Reads a line such as "ID #112233": an item's id, then its colours in order. Colours that are left out stay as the seed has them.
    /// </summary>
    private static Piece Read(string line, IReadOnlyList<SeedItem> seed, TagWords tags)
    {
        var words = line.Split(' ');
        var item = seed.FirstOrDefault(known => known.Id == words[0]) ?? throw new ContentException(Source, $"The seed has no item {words[0]}.");
        // Word 0 is the id, so colour i is word i + 1. For a seed item with two colours, "ID
        // #112233" replaces the first and keeps the second.
        var colours = item.Colours.Select((colour, i) => words.ElementAtOrDefault(i + 1) ?? colour)
            .Select(text => Color.TryParse(text, out var colour) ? colour : throw new ContentException(Source, $"{text} is no colour."));
        return new Piece(item.Id, item.Type, [.. colours], [.. item.Tags.Select(tags.NumberOf)]);
    }

    private static byte[] Write(bool isBoy, List<Piece> pieces)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        var (skin, nails) = (pieces.Find(piece => piece.Type == "SkinColor"), pieces.Find(piece => piece.Type == "NailColor"));
        writer.Write(Version);
        writer.Write(isBoy);
        // Skin and nails follow the list as body colours, so they are left out of it. If one is
        // missing, the comparison with null excludes nothing.
        WriteList(writer, [.. pieces.Where(piece => piece != skin && piece != nails)], piece => WriteWorn(writer, piece));
        WriteBodyColour(writer, skin);
        WriteBodyColour(writer, nails);
        return bytes.ToArray();
    }

    private static void WriteWorn(BinaryWriter writer, Piece piece)
    {
        // The kind decides what follows the item: nothing for Plain, 8 bytes for Sizable (version
        // and one number), 20 for Eyes (the same 8, then version and two numbers).
        var kind = piece.Type switch { "eyes" => Kind.Eyes, "nose" or "mouth" => Kind.Sizable, _ => Kind.Plain };
        writer.Write((int)kind);
        WriteItem(writer, piece, asset: piece.Id, piece.Colours);
        if (kind != Kind.Plain)
            WriteNumbers(writer, 0f);
        if (kind == Kind.Eyes)
            WriteNumbers(writer, 0f, 0f);
    }

    /// <summary>
    /// A missing piece takes just one false byte. A piece that is present must have at least one
    /// colour, which goes after the item, while the item's own list of colours stays empty.
    /// </summary>
    private static void WriteBodyColour(BinaryWriter writer, Piece? piece)
    {
        writer.Write(piece is not null);
        if (piece is null)
            return;

        WriteItem(writer, piece, asset: "", colours: []);
        writer.Write(Version);
        WriteColour(writer, piece.Colours[0]);
    }

    private static void WriteItem(BinaryWriter writer, Piece piece, string asset, Color[] colours)
    {
        const string NoInventoryId = "";
        writer.Write(Version);
        Array.ForEach([piece.Id, NoInventoryId, asset], writer.Write);
        WriteList(writer, colours, colour => WriteColour(writer, colour));
        // A type such as "a,b" is stored as a list of two entries.
        WriteList(writer, piece.Type.Split(','), writer.Write);
        WriteList(writer, piece.TagIds, writer.Write);
    }

    private static void WriteNumbers(BinaryWriter writer, params float[] numbers)
    {
        writer.Write(Version);
        Array.ForEach(numbers, writer.Write);
    }

    private static void WriteColour(BinaryWriter writer, Color colour) => Array.ForEach([colour.R, colour.G, colour.B, colour.A], writer.Write);

    /// <summary>
    /// The count goes first, as four bytes, so an empty list is just a zero.
    /// </summary>
    private static void WriteList<T>(BinaryWriter writer, T[] list, Action<T> write)
    {
        writer.Write(list.Length);
        Array.ForEach(list, write);
    }

    private sealed record Piece(string Id, string Type, Color[] Colours, string[] TagIds);
}
