/*
 * Checks small parts around the main screen that have no fixture of their own: news links and seen
 * news, paired layouts, animated values, a colour fade, a follower and the request for a review.
 * Each test stands alone; those that move step App.Loop or the value itself by fixed amounts, so
 * the results can be worked out by hand.
 */
using System.Numerics;
using Engine.Text;
using Vyx2.Hud;
using Zephra.Hud;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class SmallPartsTests : ScreenFixture
{
    /// <summary>
    /// A name must match in case, while a number is taken as the value of the enum. Empty and null
    /// give no destination instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("OPEN_SHOP", NewsCenter.FeatureType.OPEN_SHOP)]
    [InlineData("1", NewsCenter.FeatureType.OPEN_SHOP)]
    [InlineData("open_shop", null)]
    [InlineData("", null)]
    [InlineData(null, null)]
    public void A_link_is_read_in_its_exact_case_or_as_a_number(string? link, NewsCenter.FeatureType? expected) =>
        Assert.Equal(expected, NewsLinks.DestinationOf(new NewsItem { ClickAction = link }));

    /// <summary>
    /// Both spellings are read, but only the one with the small first letter is written.
    /// </summary>
    [Theory]
    [InlineData("""{"seenItemIds":["snow"]}""")]
    [InlineData("""{"SeenItemIds":["snow"]}""")]
    public void Seen_news_are_known_again_by_whichever_name_they_were_kept(string kept) =>
        Assert.Equal("""{"seenItemIds":["snow"]}""", FieldJson.Write(FieldJson.Read<NewsWatchedModel>(kept)));

    /// <summary>
    /// In each case one of the two layouts is missing, and the one that could be loaded must not
    /// stay behind alone.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_frame_and_its_screen_both_go_when_one_cannot_be_loaded(bool hasFrame, bool hasContent)
    {
        if (hasFrame)
            Write(NewsLayoutRight.ID, """{ "id": "frame" }""");
        if (hasContent)
            Write("inworldshop_sign_popup", """{ "id": "sign" }""");

        new LoadLayoutWithLoadable().Execute<NewsLayoutRight, ValentineWelcomeSignPopup>("Back");
        for (var frame = 0; frame < 5; frame++)
            App.Loop.Step(0.1);

        // Inactive objects are searched too, so a layout that was merely hidden would still fail
        // the test.
        Assert.Empty(App.Scenes.FindAll<UILoadable>(includeInactive: true));
    }

    /// <summary>
    /// Each update moves one second of two, so the value goes 15, 20. Turning back, it gives 20
    /// once more and then falls to 15 and 10; otherwise it jumps to 10 and climbs again.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 15f, 20f, 20f, 15f, 10f })]
    [InlineData(false, new[] { 15f, 20f, 10f, 15f, 20f })]
    public void A_value_begins_anew_or_turns_back_once_its_time_is_past(bool turnsBack, float[] expected)
    {
        var value = new ValueAnimator { StartValue = 10f, EndValue = 20f, Duration = 2f, LoopBackAndForth = turnsBack };

        // The expected values only set the number of updates; the results come from the animator.
        Assert.Equal(expected, expected.Select(_ => value.Update(1f)).ToArray());
    }

    [Fact]
    public void A_colour_fade_ends_on_its_colour_and_leaves_nothing_behind()
    {
        var text = new SceneObject("text", rect: true).AddComponent<TextGraphic>();
        var tween = TextColorTween.Create(text, new Color(1f, 0f, 0f, 0.5f), 0.5f);

        // Forty steps of 0.02 make 0.8 seconds, longer than the fade of 0.5.
        for (var frame = 0; frame < 40; frame++)
            App.Loop.Step(0.02);

        Assert.Equal(new Color(1f, 0f, 0f, 0.5f), text.Color);
        Assert.False(tween.IsAlive());
    }

    [Fact]
    public void A_follower_points_away_from_its_target_until_that_is_gone()
    {
        var (follower, target) = (new SceneObject().AddComponent<RotateUITowardsTarget>(), new SceneObject());
        // The target lies to the left of the follower, so pointing away from it turns Up to the
        // right, to X = 1.
        target.Transform.Position = new Vector3(-3f, 0f, 0f);

        follower.StartFollowingTarget(target.Transform);
        App.Loop.Step(0.02);
        // After the target is gone, the next step must switch the follower off and leave its last
        // rotation as it is.
        target.DestroyNow();
        App.Loop.Step(0.02);

        Assert.Equal(1f, follower.Transform.Up.X, 0.001f);
        Assert.False(follower.Enabled);
    }

    [Theory]
    [InlineData(ReviewErrorCode.NoError, "token")]
    [InlineData(ReviewErrorCode.NotAvailable, null)]
    [InlineData(ReviewErrorCode.RequestFailed, null)]
    public async Task A_review_is_launched_only_with_a_token(ReviewErrorCode answer, string? launchedWith)
    {
        var store = new Store(answer);

        await new AppReviewControllerAndroid(store).ShowInAppReview();

        Assert.Equal(launchedWith, store.LaunchedWith);
    }

    private sealed class Store(ReviewErrorCode answer) : IReviewManager
    {
        public object? LaunchedWith { get; private set; }

        /// <summary>
        /// The token comes along even with an error, so a controller that overlooked the error
        /// would launch with it and be found out.
        /// </summary>
        public Task<(ReviewErrorCode Error, object? Token)> RequestReviewFlow() => Task.FromResult<(ReviewErrorCode, object?)>((answer, "token"));

        public Task<ReviewErrorCode> LaunchReviewFlow(object? token)
        {
            LaunchedWith = token;
            return Task.FromResult(ReviewErrorCode.NoError);
        }
    }
}
