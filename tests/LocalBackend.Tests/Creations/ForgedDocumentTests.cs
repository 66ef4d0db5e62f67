/*
 * Builds small binary documents by hand in which a thousand places refer to the same part, and
 * checks that reading them gives null instead of doing the multiplied work. The tests write parts
 * with Add and AddList, which return a Part that later ones can refer to; Read then closes the
 * document and parses it. Writer and numbering are shared, so a part comes before those that refer
 * to it, and Read comes last. The last two tests check that honest documents are still read.
 */
using LocalBackend.Creations;

namespace LocalBackend.Tests.Creations;

/// <summary>In a document, many things can name the same part. So a small file could stand for more than anybody could read.</summary>
public sealed class ForgedDocumentTests
{
    private const string Avatar = "UGC.Model.AvatarElementModel";
    private const string Clip = "UGC.MovieStudio.Models.MovieClipModel";
    private const int Many = 1_000;

    private readonly MemoryStream bytes = new();
    private readonly BinaryWriter writer;
    /// <summary>
    /// The number of the newest part, 0 before the first. A text written as a member takes a number
    /// too.
    /// </summary>
    private int last;

    public ForgedDocumentTests()
    {
        writer = new BinaryWriter(bytes);
        writer.Write([0, 1, 0, 0, 0, 255, 255, 255, 255, 1, 0, 0, 0, 0, 0, 0, 0]);
    }

    [Fact]
    public void Each_of_many_tracks_moves_each_of_many_avatars()
    {
        var mood = Add("Mood", ("Name", "happy"));
        var track = Add("UGC.MovieStudio.Models.Tracks.MoodTrackModel", ("ElementId", 7), ("Value", mood));
        // The list names one track 1,000 times and 1,000 avatars have its element 7, which makes a
        // million pairs to match.
        Add(Clip, ("Tracks", Add("Tracks", ("_items", AddList(track)))));
        for (var i = 0; i < Many; i++)
            Add(Avatar, ("Id", 7), ("ProfileId", $"player {i}"));

        Assert.Null(Read());
    }

    [Fact]
    public void Many_clips_share_one_long_list()
    {
        var empty = AddList(null);
        for (var i = 0; i < Many; i++)
            Add(Clip, ("Tracks", Add("Tracks", ("_items", empty))));

        Assert.Null(Read());
    }

    [Fact]
    public void Many_avatars_share_one_long_text()
    {
        var outfit = Add("Outfit", ("Json", $"[{string.Join(',', Enumerable.Repeat(1, Many))}]"));
        for (var i = 0; i < Many; i++)
            Add(Avatar, ("SerializedAvatar", outfit));

        Assert.Null(Read());
    }

    [Fact]
    public void Many_things_share_one_long_key()
    {
        // Written by hand because Write would repeat a text for each thing. So 100,000 letters
        // stand here once, and 1,000 references make 100 million of them.
        writer.Write((byte)6);
        writer.Write(++last);
        writer.Write(new string('x', 100 * Many));
        var key = new Part(last);
        for (var i = 0; i < Many; i++)
            Add("StickerElementModel", ("AssetKey", key));

        Assert.Null(Read());
    }

    /// <summary>Other programs write neighbouring nulls in an array of arrays like this, and the game reads it.</summary>
    [Fact]
    public void A_run_of_nulls_hides_nothing()
    {
        writer.Write((byte)7);
        writer.Write(++last);
        writer.Write([1, 1, 0, 0, 0, 2, 0, 0, 0, 7, 8, 13, 2]);
        Add("StickerElementModel", ("AssetKey", "crown"));

        Assert.Equal("crown", Assert.Single(Read()!).Asset);
    }

    /// <summary>Also those that a player changes a little and shows as his own.</summary>
    [Fact]
    public void All_works_of_the_town_are_read()
    {
        var works = Directory.GetFiles(Path.Combine(new LocalBackendOptions().ContentFolder, "seed", "creations"), CreationRecord.ResourceType, SearchOption.AllDirectories);
        Assert.NotEmpty(works);
        Assert.DoesNotContain(works, work => CreationRecord.Read(File.ReadAllBytes(work))?.Things is null);
    }

    /// <summary>
    /// The length is checked so that a null cannot be put down to a large file.
    /// </summary>
    private ShownItem[]? Read()
    {
        writer.Write((byte)11);
        Assert.InRange(bytes.Length, 0, 200_000);
        return ShownItem.In(bytes.ToArray());
    }

    private Part AddList(Part? thing)
    {
        writer.Write((byte)16);
        writer.Write(++last);
        writer.Write(Many);
        for (var i = 0; i < Many; i++)
            Write(thing);
        return new Part(last);
    }

    private Part Add(string type, params (string Name, object Value)[] members)
    {
        // Kept in a variable because text members raise the counter. A first sticker with the key
        // "crown" gets 1 and its text 2, and 1 must be returned.
        var id = ++last;
        writer.Write((byte)4);
        writer.Write(id);
        writer.Write(type);
        writer.Write(members.Length);
        foreach (var (name, _) in members)
            writer.Write(name);
        writer.Write(Enumerable.Repeat((byte)2, members.Length).ToArray());
        foreach (var (_, value) in members)
            Write(value);
        return new Part(id);
    }

    private void Write(object? value)
    {
        switch (value)
        {
            case null:
                writer.Write((byte)10);
                break;
            // A reference takes five bytes however large its part is, which keeps these documents
            // small.
            case Part part:
                writer.Write((byte)9);
                writer.Write(part.Id);
                break;
            case int number:
                writer.Write([8, 8]);
                writer.Write(number);
                break;
            default:
                writer.Write((byte)6);
                writer.Write(++last);
                writer.Write((string)value);
                break;
        }
    }

    private sealed record Part(int Id);
}
