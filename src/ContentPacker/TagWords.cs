using System.Text;
using System.Text.RegularExpressions;

namespace ContentPacker;

/// <summary>Replaces tags by their numbers: content files name tags by words from the seed, but clients know only numbers.</summary>
internal sealed partial class TagWords(string contentFolder)
{
    /// <summary>The settings of the shops. These and the wardrobe are generated as files because the game reads them from the folder beside the program.</summary>
    public const string Shops = "config/Shops";

    public const string Wardrobe = "templates/Avatars/wardrobe";

    private const string File = "seed/tags.json";

    private readonly Dictionary<string, string> numbers = JsonFile.Read<Dictionary<string, string>>(contentFolder, File);

    /// <summary>Makes the settings of the shops, and a file "config/tags/tag_WORD" for each tag, which other settings can refer to.</summary>
    public IEnumerable<ContentFile> MakeShops() =>
        Make(Shops).Concat(numbers.Select(tag => new ContentFile(
            $"config/tags/tag_{tag.Key}.json",
            Encoding.UTF8.GetBytes($$"""{ "type": "TagReference", "fields": { "id": "{{tag.Value}}" } }"""))));

    public IEnumerable<ContentFile> Make(string folder) => ContentFile.ReadAll(contentFolder, folder, ".json").Select(Resolve);

    public string NumberOf(string word) => numbers.GetValueOrDefault(word, word);

    /// <summary>Replaces the words in all members named "TagId" or "TagIds".</summary>
    public ContentFile Resolve(ContentFile file)
    {
        if (!file.Path.EndsWith(".json", StringComparison.Ordinal) || file.Bytes.AsSpan().IndexOf("agId"u8) < 0)
            return file;

        var text = Encoding.UTF8.GetString(file.Bytes);
        return file with { Bytes = Encoding.UTF8.GetBytes(Member().Replace(text, member => member.Groups["name"] + Word().Replace(member.Groups["words"].Value, Number))) };

        string Number(Match word) => numbers.TryGetValue(word.Groups[1].Value, out var number)
            ? $"\"{number}\""
            : throw new ContentException(file.Path, $"There is no tag {word}. {File} has {string.Join(", ", numbers.Keys)}.", LineOf(word.Value));

        int LineOf(string word) => text.AsSpan(0, text.IndexOf(word, StringComparison.Ordinal)).Count('\n') + 1;
    }

    [GeneratedRegex("""
        (?<name>"[tT]agIds?"\s*:\s*)(?<words>"[^"]*"|\[[^\]]*\])
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Member();

    [GeneratedRegex("""
        "([^"]*)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Word();
}
