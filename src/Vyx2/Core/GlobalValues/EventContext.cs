namespace Vyx2.Core;

/// <summary>Contexts with the values that travel with an event. They are reused for later events, and are not cleared before that.</summary>
public static class EventContext
{
    private static readonly StaticState<WendleContext> Chambered = new(() => Create("First Event Context"));
    private static readonly StaticState<Stack<WendleContext>> Pool = new(() => []);

    /// <summary>The context that the next event will use.</summary>
    public static WendleContext Ready => Chambered.Value;

    public static WendleContext GetNewContext() => Create("A New Event Context");

    public static WendleContext GetChamberedContext()
    {
        var taken = Ready;
        Chambered.Value = Pool.Value.TryPop(out var used) ? used : Create("An Event Context");
        return taken;
    }

    public static void ReturnToPool(WendleContext eventContext) => Pool.Value.Push(eventContext);

    public static void Set<T>(object? value) => Ready.Set<T>(value);

    private static WendleContext Create(string label) => new(label, addToMainContexts: false);
}
