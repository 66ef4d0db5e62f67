/*
 * Passes events of the cheat menu to listeners, which are kept in one list for each event type and
 * called in the order they were added.
 */
namespace Vyx2.Hud;

/// <summary>Lets the pages of the cheat menu tell other code what they have changed.</summary>
public sealed class CheatMenu_EventDispatcher
{
    private static readonly StaticState<CheatMenu_EventDispatcher> Only = new(() => new CheatMenu_EventDispatcher());

    private readonly Dictionary<EventType, List<CheatMenuCallback>> callbacks = [];

    public delegate void CheatMenuCallback(EngineObject data);

    public enum EventType
    {
        ConfigAssetUpdated = 0,
    }

    public static CheatMenu_EventDispatcher Instance => Only.Value;

    public void AddListener(EventType eventType, CheatMenuCallback callback)
    {
        callbacks.TryAdd(eventType, []);
        callbacks[eventType].Add(callback);
    }

    /// <summary>
    /// A callback that was added twice must be removed twice. The list goes with its last listener.
    /// </summary>
    public void RemoveListener(EventType eventType, CheatMenuCallback callback)
    {
        if (callbacks.TryGetValue(eventType, out var listeners) && listeners.Remove(callback) && listeners.Count == 0)
            callbacks.Remove(eventType);
    }

    /// <summary>
    /// Does nothing without listeners. A listener must not change this event's list meanwhile,
    /// because List.ForEach then throws.
    /// </summary>
    public void DispatchEvent(EventType eventType, EngineObject data) => callbacks.GetValueOrDefault(eventType)?.ForEach(callback => callback(data));
}
