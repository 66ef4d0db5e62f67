/*
 * Checks how emoticon codes turn into emojis, over a whole text and while a text is being typed.
 * The constructor writes a table with one entry and two codes before the translator is asked.
 */
namespace Zephra.Tests;

public sealed class EmojiTests : IDisposable
{
    private readonly TemporaryContent content = new();

    public EmojiTests() => content.Write("EmojiSymbol.json", """
        [{ "Name": "smile", "Emoji": "🙂", "Tags": [], "Description": "", "Emoticons": [":)", ":-)"] }]
        """);

    public void Dispose() => content.Dispose();

    /// <summary>
    /// A code counts only as a word of its own, so "and:)" stays. Before a line break the changed
    /// code gets a space.
    /// </summary>
    [Theory]
    [InlineData("hi :)\nyou", "hi 🙂 \nyou")]
    [InlineData(":-) and:)", "🙂 and:)")]
    [InlineData("", "")]
    public void Codes_in_a_text_become_emojis(string text, string translated) =>
        Assert.Equal(translated, EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(text));

    /// <summary>
    /// A code at the end waits for a space after it, unless isComplete says that the typing is
    /// over.
    /// </summary>
    [Theory]
    [InlineData("hi :) ", false, "hi 🙂 ")]
    [InlineData("hi :)", false, "hi :)")]
    [InlineData("hi :)", true, "hi 🙂")]
    [InlineData(":)", true, "🙂")]
    [InlineData(" ", false, " ")]
    [InlineData(" ", true, " ")]
    [InlineData("", true, "")]
    public void A_code_changes_when_its_word_is_complete(string typed, bool isComplete, string shown) =>
        Assert.Equal(shown, EmojiSymbolTranslator.Instance.CheckTextForSmile(typed, isComplete));

    [Fact]
    public void A_lone_emoji_is_known()
    {
        Assert.True(EmojiSymbolTranslator.Instance.HasSingleEmoji("🙂"));
        Assert.False(EmojiSymbolTranslator.Instance.HasSingleEmoji("🙂 🙂"));
    }
}
