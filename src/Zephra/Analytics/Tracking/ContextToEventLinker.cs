namespace Zephra.Analytics;

/// <summary>Links contexts to event names. An event gets its linked contexts when it is sent.</summary>
public static class ContextToEventLinker
{
    /// <summary>Used in place of an event's name, links a context to all events.</summary>
    public const string AllEvents = "all";

    private static readonly StaticState<List<Link>> Links = new(() => []);

    /// <param name="createContextFunc">Creates the context when an event is sent; gives null if there is nothing to add.</param>
    public static void AddLink(string eventName, Func<QuillfenBaseContext?>? createContextFunc)
    {
        if (createContextFunc is not null)
            Links.Value.Add(new Link(eventName, createContextFunc));
    }

    /// <summary>Creates the contexts for an event, in the order in which they were linked. Gives null if none is linked.</summary>
    public static List<QuillfenBaseContext?>? GetLink(string eventName)
    {
        var linked = Links.Value.FindAll(link => link.EventName == eventName || link.EventName == AllEvents);
        return linked.Count == 0 ? null : linked.ConvertAll(link => link.CreateContextFunc());
    }

    private sealed record Link(string EventName, Func<QuillfenBaseContext?> CreateContextFunc);
}
