/*
 * Checks small helpers for texts, numbers, dates, lists and scene objects with fixed inputs and
 * results. The Runtime of each test supplies the clock, screen and scene that some of them need.
 * The rows also fix what happens at the edges: some helpers answer bad input with a default,
 * others with an exception or null.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.Tests;

public sealed class ExtensionsTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(null, false)]
    [InlineData(" True ", true)]
    [InlineData("YES", true)]
    [InlineData("0", false)]
    public void Yes_and_no_are_read_as_people_write_them(string? text, bool expected) => Assert.Equal(expected, text.ToBoolean());

    /// <summary>
    /// Null reads as false, but an unknown word throws, so callers must be ready for both.
    /// </summary>
    [Fact]
    public void A_text_that_is_neither_yes_nor_no_is_refused() => Assert.Throws<InvalidCastException>(() => "y".ToBoolean());

    /// <summary>
    /// Unreadable text gives 0, which a caller can't tell from a written zero.
    /// </summary>
    [Theory]
    [InlineData("-1.5", -1.5f)]
    [InlineData("%5", 0f)]
    [InlineData("wide", 0f)]
    public void What_is_no_number_is_none(string text, float expected) => Assert.Equal(expected, text.ToFloat());

    [Fact]
    public void A_sprite_as_high_as_the_view_covers_the_whole_height()
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 2f);
        var picture = new SceneObject("picture");
        picture.Transform.LocalScale = new Vector3(2f);

        // The picture is twice as wide as it is high, and with this scale and orthographic size
        // its height just fills the view, hence (2, 1) times the screen height.
        var size = new Sprite(new Texture(400, 200)).GetPixelSize(picture.Transform);

        Assert.Equal(new Vector2(2f, 1f) * App.Screen.Height, size);
    }

    /// <summary>
    /// The bytes 255, 128 and 1 become FF, 80 and 01; the fourth, alpha, is dropped.
    /// </summary>
    [Fact]
    public void A_colour_is_a_number_with_red_first() => Assert.Equal(0xFF8001, Extensions.ToHex(Color.FromBytes(255, 128, 1, 7)));

    /// <summary>
    /// A unit is 1024 of the one before, so 1536 / 1024 gives 1.5 KB. The size without its sign
    /// picks the unit.
    /// </summary>
    [Theory]
    [InlineData(0, "0 B")]
    [InlineData(1023, "1023 B")]
    [InlineData(1024, "1 KB")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(-2048, "-2 KB")]
    [InlineData(1 << 20, "1 MB")]
    public void Sizes_are_told_in_the_largest_unit_that_fits(long bytes, string expected) => Assert.Equal(expected, bytes.BytesToString());

    /// <summary>
    /// A year counts as 365 days and a month as 30: 400 = 365 + 30 + 5.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(7, "1 Week")]
    [InlineData(400, "1 Year 1 Month 5 Days")]
    public void Periods_leave_out_what_they_have_none_of(int days, string expected) => Assert.Equal(expected, days.FormatDaysToApproximatePeriod());

    /// <summary>
    /// Exactly 365 days are still told as 365 / 30 = 12 months; at 366 it is a year. A date in the
    /// future counts as one second ago.
    /// </summary>
    [Theory]
    [InlineData(366, 0, "TIME_RELATIVE_SINCE_SINGULAR_YEAR", 1)]
    [InlineData(365, 0, "TIME_RELATIVE_SINCE_PLURAL_MONTH", 12)]
    [InlineData(1, 0, "TIME_RELATIVE_SINCE_SINGULAR_DAY", 1)]
    [InlineData(0, 40, "TIME_RELATIVE_SINCE_PLURAL_SECOND", 40)]
    [InlineData(-1, 0, "TIME_RELATIVE_SINCE_SINGULAR_SECOND", 1)]
    public void The_time_since_a_date_is_told_in_the_largest_unit_that_fits(int days, int seconds, string key, int count)
    {
        // Only the expected key gets this wording, so choosing another key fails the test too.
        PlainTexts.Install().Texts[key] = "{0} gone";
        var date = runtime.Clock.UtcNow - new TimeSpan(days, 0, 0, seconds);

        Assert.Equal($"{count} gone", date.ToDaysAgoString());
    }

    [Fact]
    public void Texts_have_the_same_hash_everywhere()
    {
        // Two sums start at 5381 and take turns with the characters, here 'a' and 'b', by h * 33 ^
        // c; the second is then multiplied and added. Overflow wraps. The exact values are fixed
        // because string.GetHashCode differs between runs of a .NET program.
        Assert.Equal(unchecked(5381 + 5381 * 1566083941), "".GetDeterministicHashCode());
        Assert.Equal(unchecked(((5381 * 33) ^ 'a') + ((5381 * 33) ^ 'b') * 1566083941), "ab".GetDeterministicHashCode());
    }

    [Fact]
    public void Texts_are_taken_apart()
    {
        // Matches don't overlap: after 0 the search goes on at 2, not 1.
        Assert.Equal([0, 2], "aaaa".AllIndexesOf("aa"));
        Assert.Equal("Icons/coin", "Assets/Resources/Icons/coin.png".ToResourcesPath());
        // Without a Resources folder in the path there is no result.
        Assert.Null("Icons/coin.png".ToResourcesPath());
        Assert.Equal(new Vector2(0.5f, -1f), "0.5, -1".ToVector());
        Assert.Equal("é", "é".StringToByteArray().ByteArrayToString());
    }

    /// <summary>
    /// The y axis points up, and a value outside the enum falls back to the upper left.
    /// </summary>
    [Theory]
    [InlineData(ChildAlignment.UpperLeft, 0f, 1f)]
    [InlineData(ChildAlignment.MiddleRight, 1f, 0.5f)]
    [InlineData(ChildAlignment.LowerCenter, 0.5f, 0f)]
    [InlineData((ChildAlignment)9, 0f, 1f)]
    public void An_alignment_is_a_point_of_the_unit_square(ChildAlignment alignment, float x, float y) =>
        Assert.Equal(new Vector2(x, y), alignment.GetAnchor());

    [Fact]
    public void Parts_of_lists_end_where_the_list_does()
    {
        int[] all = [1, 2, 3];
        // Asking for everything returns the array itself, not a copy, so writing to the result
        // changes the source.
        Assert.Same(all, all.SubArray(0, 9));
        Assert.Equal([2, 3], all.SubArray(1, 9));
        Assert.Empty(all.SubArray(3, 1));

        List<int> list = [.. all];
        // Growing to 5 appends two sevens; shrinking to 4 cuts one off and ignores the fill value.
        list.Resize(5, 7);
        list.Resize(4, 0);
        Assert.Equal([1, 2, 3, 7], list);
    }

    [Fact]
    public void An_object_keeps_its_own_scale_below_a_new_parent_and_is_found_there_by_name_and_tag()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalScale = new Vector3(0.5f);
        var child = new SceneObject("child") { Tag = "mark" };
        child.Transform.LocalScale = new Vector3(2f);

        child.SetParent(parent.Transform);

        // The local scale stays 2; keeping the size in the world would have made it 2 / 0.5 = 4.
        Assert.Equal(new Vector3(2f), child.Transform.LocalScale);
        Assert.Equal([child], parent.Transform.FindSceneObjectsWithTag("mark"));
        // The search by name includes the object it starts from and passes over inactive ones.
        Assert.Same(parent, parent.FindChildSceneObjectWithName("parent"));
        Assert.Same(child, parent.FindChildSceneObjectWithName("child"));
        child.SetActive(false);
        Assert.Null(parent.FindChildSceneObjectWithName("child"));
    }
}
