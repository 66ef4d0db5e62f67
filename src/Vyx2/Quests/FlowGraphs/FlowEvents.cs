namespace Vyx2.Quests;

/// <summary>Tells all running flow graphs what has happened, by name and with at most one value.</summary>
public static class FlowEvents
{
    private static readonly StaticState<Dictionary<string, Action<object?>?>> Waiting = new(() => []);

    public static void Raise(string eventName, object? argument = null) =>
        Receivers.Tell(Waiting.Value.GetValueOrDefault(eventName), receiver => receiver(argument));

    public static void Add(string eventName, Action<object?> receiver) =>
        Waiting.Value[eventName] = Waiting.Value.GetValueOrDefault(eventName) + receiver;

    public static void Remove(string eventName, Action<object?> receiver) =>
        Waiting.Value[eventName] = Waiting.Value.GetValueOrDefault(eventName) - receiver;
}
