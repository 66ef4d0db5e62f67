/*
 * Follows analytics from the calls in the game to what finally leaves it. Paths and feature usage
 * are read back from the requests at the fake server, while marketing milestones are read from two
 * recording services defined at the end. Most expectations also cover silence: steps that must
 * send nothing, or log an error instead.
 */
using Zephra.Analytics;

namespace Zephra.Tests;

public sealed class AnalyticsFlowTests : IDisposable
{
    private readonly AnalyticsFixture analytics = new();

    public void Dispose() => analytics.Dispose();

    [Fact]
    public void A_path_reports_each_step_from_the_place_before()
    {
        var paths = new AnalyticsPathManager(EventBus.Instance);

        // The first step of a path only remembers the place; the second one sends "shop" as origin
        // and "vip_screen" as destination.
        paths.TraversePath("vip", "shop", "client");
        paths.TraversePath("vip", "vip_screen", "client");
        paths.StartPath("login", "history", "client_zephra");
        // Starting a path again reports again, so the same event is expected twice.
        paths.StartPath("login", "history", "client_zephra");
        paths.EndPath("login");
        // The path was ended, so this is a first step once more and sends nothing. Reset has the
        // same effect on "vip" below.
        paths.TraversePath("login", "password", "client_zephra");
        paths.Reset();
        paths.TraversePath("vip", "shop", "client");

        Assert.Equal(
            [("vip", "shop", "vip_screen", "client"), ("login", "path_start", "history", "client_zephra"), ("login", "path_start", "history", "client_zephra")],
            analytics.Sent.Select(sent => ((string?)sent["name"], (string?)sent["origin"], (string?)sent["destination"], (string?)sent["source"])));
    }

    [Fact]
    public void The_use_of_a_feature_ends_with_its_scene_unless_it_brought_the_scene()
    {
        AnalyticsFixture.SignIn();
        analytics.Assets.Assets["studio"] = Template.Parse("""{ "components": ["PlainContext"] }""", "studio").Root;
        // The editor announces that it will change the scene and therefore outlives the load
        // further down; the shop does not and is finished by it.
        Start("Editor", willChangeScene: true);
        Start("Shop", willChangeScene: false);
        analytics.Wait(2);
        // Names are compared without regard to case, so this is refused with an error and the
        // shop's clock runs on.
        Start("SHOP", willChangeScene: false);
        // 2 + 0.9 = 2.9 seconds are reported as 2: the fraction is cut off, not rounded.
        analytics.Wait(0.9);
        Script.Finish(Managers.SceneManager.LoadSceneFromCatalog("studio", CancellationToken.None));
        Finish("EDITOR");
        // The scene change has already reported the shop, so this only logs the second error.
        Finish("shop");

        Assert.Equal(
            [("shop", 2, null, "sub"), ("editor", 2, null, "sub")],
            analytics.Sent.Select(sent => ((string?)sent["feature"], (int)sent["timeSpent"]!, (string?)sent["featureType"], (string?)sent["featureSub1"])));
        Assert.Equal(
            [
                "[AnalyticsController] - Could not start tracking. shop is already being tracked.",
                "[AnalyticsController] - Could not finish tracking. shop was never started tracking.",
            ],
            analytics.Log.Errors);
    }

    [Fact]
    public void Marketing_hears_of_milestones_once_its_service_is_ready()
    {
        var (service, attribution) = (new Marketing(), new Attribution());
        var ads = new ExternalAdsManager(service, attribution);

        ads.Initialize();
        // The dependency check is still pending. The sign-up reaches attribution but not
        // marketing, costs one error and is not made up for later.
        ads.AnalyticsSignup();
        Assert.Single(analytics.Log.Errors);
        service.Check.SetResult(null);
        // Gives the code that waits for the check a step of the loop in which to go on.
        App.Loop.Step(0.1);
        ads.AnalyticsLogin();
        ads.AnalyticsProgress(12);

        Assert.Equal(["start", "user ", "login", "progression fame=12"], service.Heard);
        Assert.Equal(["af_complete_registration:af_registration_method,af_customer_user_id", "user ", "af_login:af_customer_user_id"], attribution.Heard);

        // The shared instance takes the same calls without adding to the one error.
        ExternalAdsManager.Instance.Initialize();
        ExternalAdsManager.Instance.AnalyticsLogin();
        Assert.Single(analytics.Log.Errors);
    }

    private static void Start(string name, bool willChangeScene) => EventBus.Instance.Publish(new AnalyticsEvent(
        AnalyticsEventType.START_TRACKING_FEATURE_USAGE,
        AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(name, "Sub", "", "null", willChangeScene)));

    private static void Finish(string name) => EventBus.Instance.Publish(new AnalyticsEvent(
        AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(name)));

    private sealed class Marketing : IMarketingAnalytics
    {
        /// <summary>
        /// Keeps the check open until a test sets the result; null lets collection start.
        /// </summary>
        public TaskCompletionSource<string?> Check { get; } = new();

        public List<string> Heard { get; } = [];

        public Task<string?> CheckDependencies() => Check.Task;

        public void StartCollection() => Heard.Add("start");

        public void SetUserId(string profileId) => Heard.Add("user " + profileId);

        public void LogLogin() => Heard.Add("login");

        public void LogSignUp() => Heard.Add("sign-up");

        public void LogEvent(string name) => Heard.Add(name);

        public void LogEvent(string name, string parameter, long value) => Heard.Add($"{name} {parameter}={value}");
    }

    private sealed class Attribution : IInstallAttribution
    {
        public List<string> Heard { get; } = [];

        public void Start()
        {
        }

        public void SetCustomerUserId(string profileId) => Heard.Add("user " + profileId);

        /// <summary>
        /// Records the names of the parameters but not their values.
        /// </summary>
        public void SendEvent(string name, IReadOnlyDictionary<string, string> parameters) => Heard.Add($"{name}:{string.Join(',', parameters.Keys)}");
    }
}
