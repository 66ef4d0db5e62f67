/*
 * Checks four jobs of JsonHelper: comparing two JSON trees, filtering a list against another,
 * laying out text, and reading a bare array. The comparing tests feed it trees made by
 * JsonText.Read, while the other two start from raw text. The tests share no state, so their order
 * does not matter.
 */
namespace Zephra.Tests;

public sealed class JsonHelperTests
{
    /// <summary>
    /// The comparison has a direction: a null member of the source may be absent from the target,
    /// but a color that only the target has makes it false. 1 equals 1.0 as numbers, though not as
    /// strings.
    /// </summary>
    [Theory]
    [InlineData("1", "1.0", true)]
    [InlineData("\"1\"", "\"1.0\"", false)]
    [InlineData("true", "false", false)]
    [InlineData("""{"a":[{"id":1,"x":2}],"b":null}""", """{"a":[{"id":1,"x":2}]}""", true)]
    [InlineData("""{"id":5,"name":"n","color":"red"}""", """{"id":5,"name":"n","color":"red"}""", true)]
    [InlineData("""{"id":5,"name":"n"}""", """{"id":5,"name":"n","color":"red"}""", false)]
    public void A_source_covers_what_it_says_itself(string source, string target, bool covers) =>
        Assert.Equal(covers, JsonHelper.Compare(JsonText.Read(source), JsonText.Read(target), ["id"]));

    [Fact]
    public void Filtering_leaves_only_the_difference()
    {
        var source = (List<object?>)JsonText.Read("""[{"instance-id":1,"x":3},{"instance-id":3,"x":3}]""")!;
        var target = (List<object?>)JsonText.Read("""[{"instance-id":1,"x":3},{"instance-id":2,"x":3},{"instance-id":3,"x":4}]""")!;

        // Filters the target list in place, pairing entries by instance-id. Entry 1 is equal and
        // goes, entry 2 has no partner and stays, and entry 3 stays whole because its x is 4
        // instead of 3.
        JsonHelper.CompareAndFilter(source, target, ["instance-id"]);

        Assert.Equal("""[{"instance-id":2,"x":3},{"instance-id":3,"x":4}]""", JsonText.Write(target));
    }

    [Fact]
    public void Json_is_laid_out_for_reading_and_texts_in_it_stay_as_they_are()
    {
        // The text value holds an escaped quote, a brace, a comma and a colon, which would break
        // the layout if they were taken for structure.
        var lines = JsonHelper.FormatJson("""{"a":[1,2],"b":"x\"{,:"}""").Split(Environment.NewLine);
        Assert.Equal(["{", "    \"a\": [", "        1,", "        2", "    ],", "    \"b\": \"x\\\"{,:\"", "}"], lines);
    }

    [Fact]
    public void A_bare_array_is_read()
    {
        Assert.Equal([1, 2], JsonHelper.ParseJsonArray<int>("[1,2]")!);
        Assert.Null(JsonHelper.ParseJsonArray<int>(""));
    }
}
