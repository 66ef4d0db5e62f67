namespace Zephra.Analytics;

/// <summary>Knows which contexts an event gets when it is sent, by its name.</summary>
public static class ContextToEventLinker
{
    /// <summary>Stands for the names of all events.</summary>
    public const string AllEvents = "all";

    private static readonly StaticState<List<Link>> Links = new(() => []);

    /// <param name="createContextFunc">Makes the context at the moment of sending, or null where there is nothing to say.</param>
    public static void AddLink(string eventName, Func<QuillfenBaseContext?>? createContextFunc)
    {
        if (createContextFunc is not null)
            Links.Value.Add(new Link(eventName, createContextFunc));
    }

    /// <summary>In the order in which they were linked; null for an event that gets none.</summary>
    public static List<QuillfenBaseContext?>? GetLink(string eventName)
    {
        var linked = Links.Value.FindAll(link => link.EventName == eventName || link.EventName == AllEvents);
        return linked.Count == 0 ? null : linked.ConvertAll(link => link.CreateContextFunc());
    }

    private sealed record Link(string EventName, Func<QuillfenBaseContext?> CreateContextFunc);
}
