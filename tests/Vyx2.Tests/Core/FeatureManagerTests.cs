/*
 * Checks the manager that opens, reuses and closes features, and the handler that opens one from
 * an event. The constructor registers three small feature classes, one for each mix of singleton
 * and reusable that the tests need, and writes the feature and analytics events into one list. The
 * tests compare that list, so they check the order of events as well as their number. The feature
 * classes remember what they were opened with and give it as their text.
 */
using Vyx2.Core;
using Vyx2.Shops;
using Vyx2.Startup;
using Zephra.Analytics;

namespace Vyx2.Tests;

public sealed class FeatureManagerTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly List<string> heard = [];

    public FeatureManagerTests()
    {
        // Constructed for its effect alone: the lines below reach the bus through Instance.
        _ = new EventBus();
        // The text is built when the event arrives, so it shows what the feature had been opened
        // with at that moment.
        EventBus.Instance.BindToEvent<FeatureEvent>(e => heard.Add($"{e.Type} {e.Feature}"));
        EventBus.Instance.BindToEvent<AnalyticsEvent>(e => heard.Add(e.Type == AnalyticsEventType.START_TRACKING_FEATURE_USAGE ? "used" : "left"));
        Manager.RegisterFeatureType<Reused>(FeatureType.Wardrobe, isSingleton: true, isReusable: true);
        Manager.RegisterFeatureType<Single>(FeatureType.UGCPreview, isSingleton: true, isReusable: false);
        Manager.RegisterFeatureType<Many>(FeatureType.Competitions, isSingleton: false, isReusable: false);
    }

    private static FeatureManager Manager => FeatureManager.Instance;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_reusable_feature_that_is_open_is_opened_again()
    {
        Manager.OpenFeature(FeatureType.Wardrobe, "shop");
        Manager.OpenFeature(FeatureType.Wardrobe, "looks");

        Assert.True(Manager.TryGetFirstInstanceOf<Reused>(out var open));
        Assert.Equal("shop looks", open.ToString());
        // The second opening reaches the same object: it counts as use again but sends no second
        // Opened event.
        Assert.Equal(["Opened shop", "used", "used"], heard);

        open.Close();
        Manager.OpenFeature<Reused, string>("shop");
        // After closing, a new object is made. The old one would have answered with "shop looks
        // shop".
        Assert.Equal(["Closed shop looks", "left", "Opened shop", "used"], heard.Skip(3));
    }

    [Fact]
    public void A_single_feature_makes_way_for_the_next_and_others_close_from_the_newest_on()
    {
        Manager.OpenFeature(FeatureType.UGCPreview, "first");
        Manager.OpenFeature(FeatureType.UGCPreview, "second");
        // The old feature is closed before the next one reports that it is open.
        Assert.Equal(["Opened first", "Closed first", "Opened second"], heard);

        heard.Clear();
        Manager.OpenFeature(FeatureType.Competitions, "old");
        Manager.OpenFeature(FeatureType.Competitions, "new");
        Assert.Equal(["old", "new"], Manager.GetAll<Many>().Select(feature => feature.ToString()));
        Manager.CloseAllFeaturesOfType(FeatureType.Competitions);
        // Nothing is registered or open for this type, and the call must pass without an exception
        // or event.
        Manager.CloseAllFeaturesOfType(FeatureType.DiamondShop);

        Assert.Equal(["Opened old", "Opened new", "Closed new", "Closed old"], heard);
    }

    [Fact]
    public void What_does_not_open_is_not_open()
    {
        Assert.Equal(
            "Cannot create feature of type 99 because it's not registered",
            Assert.Throws<InvalidOperationException>(() => Manager.OpenFeature((FeatureType)99)).Message);
        // Reused takes a string, so the number 7 finds no fitting Open.
        Assert.StartsWith("Cannot open feature of type", Assert.Throws<ArgumentException>(() => Manager.OpenFeature(FeatureType.Wardrobe, 7)).Message, StringComparison.Ordinal);
        Assert.Throws<NotSupportedException>(() => Manager.OpenFeature(FeatureType.Wardrobe));
        // This feature closes itself inside Open. The manager must notice that and neither list it
        // nor report it as opened.
        Manager.OpenFeature(FeatureType.Competitions, "fails");

        Assert.Empty(Manager.GetAll<IFeature>());
        Assert.Empty(heard);
    }

    [Fact]
    public void A_place_that_knows_only_a_name_can_open_a_screen()
    {
        // Registered as reusable so that both events below reach one object, whose text then shows
        // both payloads.
        Manager.RegisterFeatureType<Purchases>(FeatureType.PurchaseScreen, isSingleton: false, isReusable: true);
        var handler = new OpenFeatureEventHandler();

        handler.Execute(new OpenFeatureEvent(OpenFeatureEventType.None));
        handler.Execute(new OpenFeatureEvent(OpenFeatureEventType.DressingRoom));
        // Neither type leads to a feature here, and the handler passes over them without an
        // exception.
        Assert.Empty(heard);

        handler.Execute(new OpenFeatureEvent(OpenFeatureEventType.VIPScreen));
        handler.Execute(new OpenFeatureEvent(OpenFeatureEventType.TopUpScreen, new PurchaseScreenPayload("", null) { QuillfenOriginPathName = "news" }));
        // The first event had no payload, so its sender is empty. In the second, the handler chose
        // the tab, and the path name arrived as the sender.
        Assert.Equal("Subscriptions- TopUps-news", Manager.GetAll<Purchases>().Single().ToString());
    }

    [Theory]
    [InlineData(OpenFeatureEventType.LoggedInUsersHome)]
    [InlineData(OpenFeatureEventType.Quiz)]
    public void What_the_program_does_not_have_stays_closed(OpenFeatureEventType type)
    {
        new OpenFeatureEventHandler().Execute(new OpenFeatureEvent(type));

        Assert.Empty(heard);
    }

    private abstract class Feature : IFeature<string>
    {
        private string opened = "";

        /// <summary>
        /// Starts with an empty handler, so Close can raise it without a null check.
        /// </summary>
        public event Action<IFeature> Closed = delegate { };

        /// <summary>
        /// Off by default, which keeps "used" and "left" out of the lists of tests that do not use
        /// Reused.
        /// </summary>
        public virtual bool HasAnalyticsPayload => false;

        public AnalyticsPayload AnalyticsPayload =>
            AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent("feature", "", null, "full_screen", willChangeScene: false);

        public void Open() => throw new NotSupportedException();

        public void Open(string parameter)
        {
            // Appends to the earlier text, so a reused object can be told from a new one.
            opened = $"{opened} {parameter}".Trim();
            if (parameter == "fails")
                Close();
        }

        public void Close() => Closed(this);

        public override string ToString() => opened;
    }

    private sealed class Reused : Feature
    {
        public override bool HasAnalyticsPayload => true;
    }

    private sealed class Single : Feature;

    private sealed class Many : Feature;

    private sealed class Purchases : Feature, IFeature<PurchaseScreenPayload>
    {
        /// <summary>
        /// The argument is a string, so this calls the inherited Open and not itself.
        /// </summary>
        public void Open(PurchaseScreenPayload parameter) => Open($"{parameter.DefaultTab}-{parameter.Sender}");
    }
}
