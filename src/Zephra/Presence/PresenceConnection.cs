using Newtonsoft.Json;

namespace Zephra.Presence;

/// <summary>The connection over which the backend reports to a player while he is signed in.</summary>
public sealed class PresenceConnection
{
    private static readonly StaticState<PresenceConnection> Current = new(() => new PresenceConnection());

    private readonly List<(string EventName, Action<string> Handle)> handlers = [];

    public static PresenceConnection Instance => Current.Value;

    /// <summary>Calls back for each notification of that name.</summary>
    public void RegisterToNotification<TPayload>(string eventName, Action<TPayload> callback) =>
        handlers.Add((eventName, json => callback(JsonConvert.DeserializeObject<TPayload>(json)!)));

    /// <summary>Hands a notification to those who wait for it. One that fails keeps it from nobody else.</summary>
    public void Receive(string eventName, string json)
    {
        foreach (var (name, handle) in handlers.ToArray())
        {
            if (name != eventName)
                continue;

            try
            {
                handle(json);
            }
            catch (Exception e)
            {
                ServiceLocator.GetInstance<ILogIt>().LogException(e, eventName);
            }
        }
    }

    public void Disconnect()
    {
    }
}
