namespace Zephra.Social;

/// <summary>Suggested names. Each name is removed from the list when it is offered.</summary>
public sealed class NameSuggestionList : List<string>
{
    public bool HasSuggestions(int count) => Count >= count;

    /// <summary>Gives exactly the requested number of names, or none if there are too few.</summary>
    public List<string> GetNameSuggestions(int count)
    {
        if (!HasSuggestions(count))
            return [];

        var names = GetRange(0, count);
        RemoveRange(0, count);
        return names;
    }

    /// <summary>Gives an empty string if no name is left.</summary>
    public string GetNextName() => GetNameSuggestions(1) is [var name] ? name : "";
}
