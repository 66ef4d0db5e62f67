namespace Zephra.UI;

/// <summary>The tweens that elements play when they enter a state, read from a file: by element id, or by type for all others.</summary>
internal sealed class TransitionCollection
{
    private readonly Dictionary<string, Dictionary<string, string?>> byType = [];
    private readonly Dictionary<string, Dictionary<string, string?>> byId = [];

    /// <summary>The tweens of an element by state; null if the file does not mention the element.</summary>
    public IReadOnlyDictionary<string, string?>? Find(string? id, string typeName) =>
        (string.IsNullOrEmpty(id) ? null : byId.GetValueOrDefault(id)) ?? byType.GetValueOrDefault(typeName);

    /// <summary>Adds the entries of a file to those read before. A state that is listed again gets the new tween.</summary>
    public void Read(string text)
    {
        var transitions = JsonText.ReadObject(text).GetObject("tweenTransitions") as Dictionary<string, object?>;
        Read(transitions.GetObject("defaults"), "type", byType);
        Read(transitions.GetObject("overrides"), UILoadable.IdKey, byId);
    }

    private static void Read(object? entries, string key, Dictionary<string, Dictionary<string, string?>> map)
    {
        foreach (var entry in (entries as List<object?> ?? []).OfType<Dictionary<string, object?>>())
        {
            if (entry.GetString(key) is not { } owner || !entry.TryGetDict("transitions", out var states))
                continue;

            if (!map.TryGetValue(owner, out var tweens))
                map[owner] = tweens = [];
            foreach (var (state, tweenId) in states)
                tweens[state] = tweenId?.ToString();
        }
    }
}
