/*
 * Tests the safety reminder beside a text field and the popup with the safety rules, above all
 * when they are closed before their assets have come. Assets are slow here, so nothing appears
 * until Arrive delivers them and runs some frames. A test can thus hide or close something between
 * the request and its arrival.
 */
using Vyx2.Account;
using Vyx2.Core;
using Zephra.Account;
using Zephra.Social;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class StaySafeTests : ScreenFixture
{
    private readonly StaySafeTooltipTracker tracker = new(new ViewManager());
    private readonly RectTransform field;

    public StaySafeTests()
    {
        field = (RectTransform)new SceneObject("field", rect: true).Transform;
        AddTemplate("zep_tooltip", """{ "name": "Tooltip", "rect": "center 100", "components": ["GenericTooltipView"] }""");
        Assets.IsSlow = true;
    }

    [Fact]
    public void The_reminder_comes_once_for_each_field_and_player_and_fades_when_he_leaves()
    {
        // Asked for twice before anything is delivered, the reminder must still appear only once.
        Show(Feature.Comments);
        Show(Feature.Comments);
        Arrive();
        var tooltip = Assert.Single(App.Scenes.FindAll<GenericTooltipView>());
        Assert.Equal("VYX2_STAY_SAFE_TITLE", tooltip.ViewModel!.HeaderKey);

        tracker.TryHide(Feature.Comments);
        // Closing a tooltip that TryHide is already closing must not cut the fade short: it is
        // still alive after two frames and gone 0.6 seconds later.
        tooltip.Close();
        Script.RunFrames(2);
        Assert.True(tooltip.IsAlive());
        Script.RunSeconds(0.6);
        Assert.False(tooltip.IsAlive());

        // The same player has seen the reminder for this field, so it stays away even though the
        // first one is gone.
        Show(Feature.Comments);
        Arrive();
        Assert.Empty(App.Scenes.FindAll<GenericTooltipView>());

        // Another profile id makes another player, for whom the reminder has not yet been shown.
        DataModels.Get<UserSession>().Profile = new Profile("sister");
        Show(Feature.Comments);
        Arrive();
        Assert.Single(App.Scenes.FindAll<GenericTooltipView>());
    }

    [Fact]
    public void A_reminder_that_comes_too_late_does_not_stay()
    {
        Show(Feature.ChatPrivate);
        // Nothing is on the screen yet, so hiding has to call off the pending request, or Arrive
        // would bring up a tooltip that nobody closes.
        tracker.TryHide(Feature.ChatPrivate);
        Arrive();

        Assert.Empty(App.Scenes.FindAll<GenericTooltipView>());
    }

    /// <summary>
    /// In the patient case no layout is written for the popup, so it cannot be built. In the
    /// impatient one the layout exists, but the popup is closed before delivery. Both must report
    /// Opened and then Closed exactly once, so that listeners are not left with an open feature.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rules_that_never_appear_are_closed_again(bool isImpatient)
    {
        var events = new List<FeatureEventType>();
        EventBus.Instance.BindToEvent<FeatureEvent>(e => events.Add(e.Type));

        FeatureManager.Instance.OpenFeature(FeatureType.SafetyPopup, "Front");
        if (isImpatient)
        {
            Write("safety_rules_popup", "{}");
            FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.SafetyPopup);
        }

        Arrive();

        Assert.Equal([FeatureEventType.Opened, FeatureEventType.Closed], events);
        Assert.Empty(App.Scenes.FindAll<SafetyPopup>());
    }

    /// <summary>
    /// The task is dropped on purpose, since it cannot be expected to end before Arrive has
    /// delivered the assets.
    /// </summary>
    private void Show(Feature feature) => _ = tracker.Show(feature, field, Direction.Up, 4, default);

    private void Arrive()
    {
        Assets.Deliver();
        Script.RunFrames(3);
    }
}
