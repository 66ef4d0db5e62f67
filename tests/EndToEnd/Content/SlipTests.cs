using System.Text;
using ContentPacker;
using ContentPacker.Seeds;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EndToEnd.Content;

/// <summary>A slip of the pen stops the build, which names its file, line and place, and what could stand there.</summary>
public sealed class SlipTests
{
    private static readonly ContentFile[] Assets = [new("art/icons/icon_coin.svg", []), new("styles/images/panel.json", [])];

    [Theory]
    [InlineData("quiz.json", "right", "\"D\"", "\"D\" is none of A, B, C.")]
    [InlineData("quiz.json", "level", "4", "4 is not between 1 and 3.")]
    [InlineData("quiz.json", "id", "7", "A text belongs here.")]
    [InlineData("items/moon.json", "tags", "[\"jakcet\"]", "There is no tag \"jakcet\". The nearest are jacket, ")]
    [InlineData("items/moon.json", "solt", "[]", "There is no \"solt\" here, only id, type, tags, ")]
    public void In_the_seed(string file, string member, string value, string message)
    {
        var rest = file == "quiz.json"
            ? """{ "id": "moon", "level": 1, "right": "A", "fact": "" }"""
            : """{ "id": "moon", "type": "top", "tags": [] }""";
        var entry = JObject.Parse(rest);
        entry[member] = JToken.Parse(value);

        var problem = Assert.Throws<ContentException>(() =>
            new SeedForms(Repository.ContentFolder).Check(new ContentFile($"seed/{file}", Encoding.UTF8.GetBytes($"[\n{entry.ToString(Formatting.None)}]"))));

        Assert.Equal(($"seed/{file}", 2), (problem.File, problem.Line));
        Assert.StartsWith($"[0].{member}", problem.Message, StringComparison.Ordinal);
        Assert.Contains(message, problem.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("layouts/card.json", "\"style\": \"panl\"", "style: There is no style \"panl\". There are panel.")]
    [InlineData("styles/card.json", "\"textureKey\": \"icons/icon_coyn\"", "textureKey: There is no picture \"icons/icon_coyn\". There are icon_coin, icons/icon_coin.")]
    [InlineData("templates/card.json", "\"sprite\": \"art/icons/icon_coyn\"", "sprite: There is no file \"art/icons/icon_coyn\".")]
    [InlineData("layouts/card.json", "\"name\" \"Card\"", "'\"' is invalid after a property name.")]
    public void In_a_screen(string file, string member, string message)
    {
        var problem = Assert.Throws<ContentException>(() => new ContentLinks(Assets).Check(new ContentFile(file, Encoding.UTF8.GetBytes($"{{\n{member} }}"))));

        Assert.Equal((file, 2), (problem.File, problem.Line));
        Assert.StartsWith(message, problem.Message, StringComparison.Ordinal);
    }
}
