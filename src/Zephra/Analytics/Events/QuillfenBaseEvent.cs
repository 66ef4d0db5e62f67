using Newtonsoft.Json;

namespace Zephra.Analytics;

/// <summary>Something that the player did, or that happened to his program, as the analytics service counts it.</summary>
public abstract class QuillfenBaseEvent
{
    protected QuillfenBaseEvent(string eventName, string source = "source")
    {
        (EventName, Source) = (eventName, source);
        AppId = GameConfig.Instance.EnvironmentConfig.GameId;
        UserDeviceId = ServiceLocator.GetInstance<IDeviceInfo>().UserDeviceId;

        if (DataModels.Find<IPlayer>() is not { } player || !player.IsLoggedIn())
            return;

        // In this order: the look at the id may begin a new visit, whose predecessor belongs into this event.
        SessionId = player.SessionId;
        PreviousSessionId = player.PreviousSessionId;
    }

    public string? AppId { get; }

    public string Platform { get; } = DevicePlatforms.Mobile.Value;

    public string SessionId { get; } = "";

    public string? PreviousSessionId { get; } = "";

    public string UserDeviceId { get; }

    public string EventName { get; }

    /// <summary>Which part of the program speaks.</summary>
    public string Source { get; }

    /// <summary>What the event is about besides its own values.</summary>
    [JsonProperty(ItemTypeNameHandling = TypeNameHandling.Objects)]
    public List<object?> Contexts { get; } = [];

    /// <summary>Puts more contexts behind those that the event came with; empty places are left out.</summary>
    public void AddContexts(IEnumerable<QuillfenBaseContext?>? contexts)
    {
        Contexts.AddRange(contexts ?? []);
        Contexts.RemoveAll(context => context is null);
    }
}
