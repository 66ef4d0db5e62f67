namespace Vyx2.Quests;

/// <summary>Sends events to all running flow graphs. An event has a name and at most one argument.</summary>
public static class FlowEvents
{
    private static readonly StaticState<Action<string, object?>?> Receiving = new(() => null);

    public static event Action<string, object?> Raised
    {
        add => Receiving.Value += value;
        remove => Receiving.Value -= value;
    }

    public static void Raise(string eventName, object? argument = null) =>
        Receivers.Tell(Receiving.Value, receiver => receiver(eventName, argument));
}
