namespace Zephra.Social;

/// <summary>Names to offer; each is taken out when it is offered.</summary>
public sealed class NameSuggestionList : List<string>
{
    public bool HasSuggestions(int count) => Count >= count;

    /// <summary>Gives as many as asked for, or none.</summary>
    public List<string> GetNameSuggestions(int count)
    {
        if (!HasSuggestions(count))
            return [];

        var names = GetRange(0, count);
        RemoveRange(0, count);
        return names;
    }

    /// <summary>Empty when there is none left.</summary>
    public string GetNextName() => GetNameSuggestions(1) is [var name] ? name : "";
}
