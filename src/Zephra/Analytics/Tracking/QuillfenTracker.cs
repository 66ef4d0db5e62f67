/*
 * Gives events their linked contexts and hands them to the analytics service without waiting for
 * the result. Initialize loads the settings in the background, and Use then stores them, settles
 * the emitter address and registers handlers for messages of the web page. Those handlers publish
 * their events on the event bus instead of calling Send. Pause changes take another path:
 * RegisterSessionStatus posts them directly to the collector. Settings and sampling hash are
 * static state, so they are not tied to one tracker instance.
 */
using System.Buffers.Binary;
using Newtonsoft.Json;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Analytics;

/// <summary>Sends all analytics events. It adds the linked contexts to each event and never makes its caller wait.</summary>
public sealed class QuillfenTracker : SceneSingleton<QuillfenTracker>
{
    private const string QUILLFEN_CONFIG_KEY = "quillfen_config";
    private const string DISCOVERY_KEY = "quillfen_analytics_collector";

    /// <summary>
    /// Null until the settings have been read. Until then IsAboveThreshold gives false for each
    /// event and no session status is sent.
    /// </summary>
    private static readonly StaticState<QuillfenConfig?> Config = new(() => null);
    /// <summary>
    /// The first eight bytes of the player's id as a number; its remainder by 100 is compared with
    /// an event's threshold. A hash of 1234 gives 34, which passes a threshold of 35 but not one of
    /// 34. Before a player is set it is 0, which passes each threshold above 0.
    /// </summary>
    private static readonly StaticState<long> SamplingHash = new(() => 0);

    private bool initialized;

    /// <summary>Sets the player whose id decides which events he reports; see <see cref="IsAboveThreshold"/>.</summary>
    public static void SetSubjectByProfileId(string profileId) =>
        SamplingHash.Value = BinaryPrimitives.ReadInt64LittleEndian(Guid.Parse(profileId).ToByteArray());

    /// <summary>Reads the settings once. Does nothing before there is an asset manager; the start calls this again then.</summary>
    public void Initialize()
    {
        if (initialized || Managers.AssetManager is null)
            return;

        // Set before the load begins, so that a second call during the load does not start another
        // one.
        initialized = true;
        _ = ReadConfig();
    }

    /// <summary>
    /// Contexts are created now, at the time of sending, so they describe the state at this moment
    /// and not at the time of linking.
    /// </summary>
    public void Send(QuillfenBaseEvent quillfenEvent)
    {
        quillfenEvent.AddContexts(ContextToEventLinker.GetLink(quillfenEvent.EventName));
        SendToAnalyticsService(quillfenEvent);
    }

    /// <summary>
    /// Adds no linked contexts; a caller who wants them uses Send. The task is dropped on purpose,
    /// since Deliver catches its own exceptions.
    /// </summary>
    public void SendToAnalyticsService(QuillfenBaseEvent quillfenEvent) => _ = Deliver(quillfenEvent);

    /// <summary>Gives the address for session status: the one that the backend names, or else the one in the settings.</summary>
    public string GetQuillfenEmitterUrlFromDisco() =>
        DataModels.GetIfExist<DiscoveryDataModel>()?.GetEndpoint(DISCOVERY_KEY) is { Length: > 0 } endpoint
            ? endpoint
            : BackendAddress.Resolve((Config.Value ?? new QuillfenConfig()).EmitterUrl);

    /// <summary>Whether this player reports the event. Some events are reported by only a percentage of all players.</summary>
    public bool IsAboveThreshold(string eventName) =>
        Config.Value is { } config && (!config.Thresholds.TryGetValue(eventName, out var threshold) || SamplingHash.Value % 100 < threshold);

    /// <summary>Tells the collector that the program was paused or has resumed.</summary>
    public void RegisterSessionStatus(bool paused)
    {
        if (Config.Value is { } config)
            new RegisterSessionStatus(config.EmitterUrl, config.Port, focus: paused).Execute();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second tracker must neither subscribe nor load the settings, or each pause would be
        // reported twice.
        if (Instance != this)
            return;

        App.Lifecycle.PauseChanged += RegisterSessionStatus;
        Initialize();
    }

    protected override void OnRemoved()
    {
        // Harmless for a tracker that never subscribed: removing an absent handler does nothing,
        // and the handler of another instance stays.
        App.Lifecycle.PauseChanged -= RegisterSessionStatus;
        base.OnRemoved();
    }

    private static void OnBrowserVisibilityHidden(string data) => ReportVisibility(data, interrupt: true);

    private static void OnBrowserVisibilityVisible(string data) => ReportVisibility(data, interrupt: false);

    private static void ReportVisibility(string data, bool interrupt)
    {
        // Only messages whose websession text mentions visibilitychange count. A missing text
        // compares as null, not true, and is ignored.
        if (Parse<BrowserVisibilityEventData>(data).WebSession?.Contains("visibilitychange", StringComparison.Ordinal) == true)
            Publish(AnalyticsPayload.ConfigureQuillfenEvent(new SessionStatusClientEvent(interrupt)));
    }

    private static void OnLoadingTimesReceived(string data)
    {
        var times = Parse<LoadingTimes>(data);
        // The time goes into EntitySub1, the third argument, as the text that the page sent. One
        // message thus gives two events, "play" and "game_load".
        Publish(AnalyticsPayload.ConfigureEntityActionEvent("front_page", "play", times.ClickTime));
        Publish(AnalyticsPayload.ConfigureEntityActionEvent("front_page", "game_load", times.LoadTime));
    }

    /// <summary>
    /// JSON text "null" deserializes to null without an exception, so that case is turned into one
    /// here.
    /// </summary>
    private static T Parse<T>(string data) => JsonConvert.DeserializeObject<T>(data) ?? throw new JsonSerializationException("The message of the page is empty.");

    private static void Publish(AnalyticsPayload payload) => EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, payload));

    private static async Task Deliver(QuillfenBaseEvent quillfenEvent)
    {
        try
        {
            await Services.QuillfenService.SendEvent(quillfenEvent);
        }
        catch (OperationCanceledException)
        {
            // The program is closing.
        }
        catch (Exception e)
        {
            // Nobody awaits this task, so a failure that was not logged here would go unnoticed.
            Log.Exception(e, $"The event {quillfenEvent.EventName} was not sent");
        }
    }

    private async Task ReadConfig()
    {
        try
        {
            using var loader = Managers.AssetManager.LoadAssetAsync<TextAsset>(QUILLFEN_CONFIG_KEY);
            var text = (await loader)?.Text;
            // The tracker may have been removed during the wait; the settings are then dropped and
            // no handlers are registered.
            if (!IsValid)
                return;

            if (string.IsNullOrEmpty(text))
                Report.Error("QuillfenTracker::Initialize - Cannot read quillfen_config");
            else
                Use(QuillfenConfig.FromJson(text));
        }
        catch (Exception e)
        {
            Report.Exception(e, "QuillfenTracker::Initialize");
        }
    }

    private void Use(QuillfenConfig config)
    {
        // Must come before the next line, because GetQuillfenEmitterUrlFromDisco falls back to the
        // EmitterUrl of Config.Value. With Config still null it would resolve the default address
        // instead of the one just read.
        Config.Value = config;
        config.EmitterUrl = GetQuillfenEmitterUrlFromDisco();
        // Only the page's messages depend on this switch. The settings are already stored, so
        // thresholds and pause reports work even when it is off.
        if (!config.IsAnalyticsActive)
            return;

        var page = ExternalBridge.Instance;
        page.RegisterHandler("OnBrowserVisibilityHidden", OnBrowserVisibilityHidden);
        page.RegisterHandler("OnBrowserVisibilityVisible", OnBrowserVisibilityVisible);
        page.RegisterHandler("loadingTimes", OnLoadingTimesReceived);
    }

    private sealed record BrowserVisibilityEventData([property: JsonProperty("websession")] string? WebSession);

    private sealed record LoadingTimes([property: JsonProperty("clickTime")] string? ClickTime, [property: JsonProperty("loadTime")] string? LoadTime);
}
