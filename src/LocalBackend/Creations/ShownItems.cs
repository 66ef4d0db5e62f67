using System.Formats.Nrbf;

namespace LocalBackend.Creations;

/// <summary>
/// What is found in the main file of a creation. Many things can name the same list or text, so each reading of it counts: a small file could
/// otherwise keep a processor busy for hours.
/// </summary>
internal sealed class ShownItems
{
    /// <summary>Enough for a home with thousands of things. The largest works of the residents take 5,000 steps.</summary>
    private const int MostSteps = 500_000;

    private const int LettersOfAStep = 100;

    private readonly List<ShownItem> items = [];
    private long steps;

    public ShownItem[] ToArray() => [.. items];

    public void Add(string asset, string? player = null) => Add(ShownItem.Of(asset) with { Player = player });

    public void Add(ShownItem item)
    {
        Count(item.Player);
        items.Add(item);
    }

    /// <summary>Reads a text of a document.</summary>
    public string? Text(ClassRecord record, string member)
    {
        var text = record.Text(member);
        Count(text);
        return text;
    }

    /// <summary>Reads a list of a document.</summary>
    public IEnumerable<ClassRecord> List(ClassRecord record, string member)
    {
        var list = record.List(member);
        Count(list.Length);
        return list.OfType<ClassRecord>();
    }

    public void Count(string? text) => Count(1 + (text?.Length ?? 0) / LettersOfAStep);

    /// <exception cref="InvalidDataException">The file takes more steps than any that the game would write.</exception>
    public void Count(long more)
    {
        steps += more;
        if (steps > MostSteps)
            throw new InvalidDataException("No game has written this creation.");
    }
}
