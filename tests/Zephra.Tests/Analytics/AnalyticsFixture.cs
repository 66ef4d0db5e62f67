/*
 * Builds the surroundings that the analytics tests share: a runtime, a bus with the analytics
 * handler, a controller, an empty configuration and discovered services. The initialisers of the
 * fields and properties run before the constructor body, which is why it can already use Assets.
 * Tests then read what was sent from Servers or, parsed, from Sent.
 */
using Newtonsoft.Json.Linq;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Tests.Net;

namespace Zephra.Tests;

/// <summary>A program that can report, to an analytics service that only remembers.</summary>
internal sealed class AnalyticsFixture : IDisposable
{
    private readonly Runtime runtime = new();

    public AnalyticsFixture()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IDeviceInfo, DeviceInfo>();
        _ = new EventBus(injector);
        EventBus.Instance.Subscribe<AnalyticsEventHandler>();
        Controllers.RegisterWithType(typeof(AnalyticsController), new AnalyticsController());
        Assets.Assets["quillfen_config"] = new TextAsset("{}");
        Environments.Install();
        Environments.Discover("analytics", "quillfen_analytics_collector");
    }

    public RecordingLog Log { get; } = RecordingLog.Install();

    public AssetsInMemory Assets { get; } = AssetsInMemory.Install();

    public FakeServers Servers { get; } = FakeServers.Install();

    /// <summary>
    /// Parses the request bodies again on each enumeration, so it also shows requests made since
    /// the last look.
    /// </summary>
    public IEnumerable<JObject> Sent => Servers.Sent.Select(exchange => JObject.Parse(exchange.Body));

    /// <summary>
    /// The latest possible expiry keeps the token valid however long a test waits.
    /// </summary>
    public static void SignIn() => DataModels.Get<UserSession>().Token =
        new TokenInfo { AccessToken = "access", RefreshToken = "refresh", ExpiresAt = DateTime.MaxValue };

    public void Wait(double seconds) => runtime.Loop.Step(seconds);

    public void Dispose() => runtime.Dispose();

    /// <summary>The names of the contexts of an event.</summary>
    public static IEnumerable<string> ContextsOf(JObject sent) => sent["contexts"]!.Select(context => (string)context["$type"]!);
}
