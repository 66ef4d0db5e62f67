/*
 * Passes named messages to the handlers registered under their names. JSON text is first parsed
 * into an event, whose data then goes to the handlers as plain text. Instance reuses the current
 * bridge, or else finds one in the scenes or creates it.
 */
using Newtonsoft.Json;

namespace Zephra.Core;

/// <summary>Receives messages from a web page that hosts the game, or that the game shows.</summary>
public sealed class ExternalBridge : Component
{
    private static readonly StaticState<ExternalBridge?> Current = new(() => null);

    private readonly Dictionary<string, Action<string>?> registeredEvents = [];

    public static ExternalBridge Instance =>
        Current.Value.OrNull() ?? (Current.Value = App.Scenes.Find<ExternalBridge>() ?? Create());

    /// <summary>
    /// Adding to null yields the callback alone, so the first registration needs no special case. A
    /// callback registered twice runs twice.
    /// </summary>
    public void RegisterHandler(string eventName, Action<string> callbackAction) =>
        registeredEvents[eventName] = registeredEvents.GetValueOrDefault(eventName) + callbackAction;

    public void RemoveHandler(string eventName, Action<string> callbackAction)
    {
        if (registeredEvents.TryGetValue(eventName, out var actions))
            registeredEvents[eventName] = actions - callbackAction;
    }

    public void OnMessageReceived(string jsonString)
    {
        // The JSON text "null" is ignored, while malformed text throws.
        if (JsonConvert.DeserializeObject<ExternalBridgeEvent>(jsonString) is { } message)
            OnMessageReceived(message);
    }

    public void OnMessageReceived(ExternalBridgeEvent bridgeEvent)
    {
        // A dictionary rejects null keys, so a missing name is looked up as an empty one.
        if (registeredEvents.TryGetValue(bridgeEvent.EventName ?? "", out var actions))
            actions?.Invoke(bridgeEvent.EventData ?? "");
        else
            Log.Warning("[External Bridge] - No Event Handler registered for " + bridgeEvent.EventName);
    }

    protected override void OnCreated() => Current.Value = this;

    private static ExternalBridge Create()
    {
        var bridge = new SceneObject("ExternalInterface").AddComponent<ExternalBridge>();
        App.Scenes.Keep(bridge.SceneObject);
        return bridge;
    }
}
