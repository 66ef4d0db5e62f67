using Newtonsoft.Json;

namespace Zephra.Analytics;

/// <summary>An event for the analytics service: something that the player did, or that happened to his program.</summary>
public abstract class QuillfenBaseEvent
{
    protected QuillfenBaseEvent(string eventName, string source = "source")
    {
        (EventName, Source) = (eventName, source);
        AppId = GameConfig.Instance.EnvironmentConfig.GameId;
        UserDeviceId = ServiceLocator.GetInstance<IDeviceInfo>().HardwareFingerprint;

        if (DataModels.Find<IPlayer>() is not { } player || !player.IsLoggedIn())
            return;

        // This order matters: reading SessionId may begin a new session, which changes PreviousSessionId.
        SessionId = player.SessionId;
        PreviousSessionId = player.PreviousSessionId;
    }

    public string? AppId { get; }

    public string Platform { get; } = DevicePlatforms.Mobile.Value;

    public string SessionId { get; } = "";

    public string? PreviousSessionId { get; } = "";

    public string UserDeviceId { get; }

    public string EventName { get; }

    /// <summary>The part of the program that sends the event.</summary>
    public string Source { get; }

    /// <summary>Additional information, mostly of the type <see cref="QuillfenBaseContext"/>.</summary>
    [JsonProperty(ItemTypeNameHandling = TypeNameHandling.Objects)]
    public List<object?> Contexts { get; } = [];

    /// <summary>Appends contexts to those that the event already has. Null entries are left out.</summary>
    public void AddContexts(IEnumerable<QuillfenBaseContext?>? contexts)
    {
        Contexts.AddRange(contexts ?? []);
        Contexts.RemoveAll(context => context is null);
    }
}
