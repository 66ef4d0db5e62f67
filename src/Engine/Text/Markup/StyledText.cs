/*
 * Stores one entry per visible character in three parallel lists, which Add extends together, and
 * keeps equal styles only once in a separate table. Begin empties everything for the next text.
 * Source and CharacterAt translate between visible and source indexes, which needs Add to be
 * called with source indexes that never decrease.
 */
using System.Runtime.InteropServices;

namespace Engine.Text;

/// <summary>The characters to show, each with its style and its index in the source text.</summary>
internal sealed class StyledText
{
    private readonly List<char> characters = [];
    private readonly List<int> sources = [];
    private readonly List<int> styleNumbers = [];
    private readonly List<CharacterStyle> styles = [];

    public int SourceLength { get; private set; }

    public ReadOnlySpan<char> Characters => CollectionsMarshal.AsSpan(characters);

    public ReadOnlySpan<CharacterStyle> Styles => CollectionsMarshal.AsSpan(styles);

    public int StyleNumber(int character) => styleNumbers[character];

    public int Source(int character) => character < sources.Count ? sources[character] : SourceLength;

    /// <summary>The first character that comes from the given index of the source text or from a later one.</summary>
    public int CharacterAt(int source)
    {
        var found = sources.BinarySearch(source);
        // The complement is the position of the next larger source index, or the count if there is
        // none.
        if (found < 0)
            return ~found;

        // Several characters can share a source index, and the search may hit any of them: with
        // sources 0, 4, 4, 7, looking for 4 must return 1.
        while (found > 0 && sources[found - 1] == source)
            found--;
        return found;
    }

    public void Begin(int sourceLength)
    {
        SourceLength = sourceLength;
        characters.Clear();
        sources.Clear();
        styleNumbers.Clear();
        styles.Clear();
    }

    public void Add(char character, int source, in CharacterStyle style)
    {
        characters.Add(character);
        sources.Add(source);
        styleNumbers.Add(NumberOf(style));
    }

    private int NumberOf(in CharacterStyle style)
    {
        if (styleNumbers.Count > 0 && styles[styleNumbers[^1]] == style)
            return styleNumbers[^1];

        var known = styles.LastIndexOf(style);
        if (known >= 0)
            return known;

        styles.Add(style);
        return styles.Count - 1;
    }
}
