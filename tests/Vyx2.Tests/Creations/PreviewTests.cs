/*
 * Checks what surrounds a creation on show: when the buttons of its preview are visible, how
 * hearts are counted and stored, and how pages of creations are fetched. The preview tests map
 * elements to a UGCPreviewUIController, choose a first mode and then let time go by with Pass. The
 * heart tests queue server answers before they act, since requests take them in order. The player
 * of FlowFixture is "me", so a creation of that owner is the player's own.
 */
using Engine.UI;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Social;
using Zephra.Tests.Net;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class PreviewTests : FlowFixture
{
    private static readonly List<UGCPreviewModel.Mode> WithButtons = [UGCPreviewModel.Mode.FullScreenWithUI, UGCPreviewModel.Mode.WindowedWithUI];

    [Fact]
    public void Buttons_follow_the_mode_the_owner_and_the_movie()
    {
        // Recording begins before the controller exists, so no event of the bar is missed.
        var bar = Record<ActivityBarEvent, ActivityBarEventType>(e => e.Type);
        var (own, always, watched) = (Element(), Element(), Element());
        using var controller = new UGCPreviewUIController(new UGCPreviewModel { AutoHideUIAfterAWhile = true, ShowUIWhenEnded = true }) { UgcInfo = Creation("me") };
        controller.MapElement(own, new UGCPreviewUIElementModel { Modes = WithButtons, Requirements = [new IsMyUGC()] });
        controller.MapElement(always, new UGCPreviewUIElementModel { Modes = WithButtons });
        controller.MapElement(watched, new UGCPreviewUIElementModel { Modes = WithButtons, Requirements = [new IsWatchedOrEnded()] });

        controller.SetupInitialMode(fullScreen: false, visible: true);
        // The watched element stays hidden because its requirement is not met yet, although its
        // mode fits.
        Assert.Equal((true, true, false), (own.Visible, always.Visible, watched.Visible));

        controller.WatchProgressChanged(WatchProgress.Watched);
        Assert.True(watched.Visible);

        // Setting another creation checks the requirements at once, without a change of mode or a
        // frame.
        controller.UgcInfo = Creation("another");
        Assert.Equal((false, true, false), (own.Visible, always.Visible, watched.Visible));

        // Every switch with buttons begins the three seconds anew.
        Pass(2);
        controller.SetFullScreen(true);
        Pass(2);
        Assert.True(always.Visible);
        // That makes 3.2 seconds since the switch to full screen, just past the three.
        Pass(1.2);
        Assert.False(always.Visible);

        // A movie of the shortest length has ended before it counts as watched.
        controller.WatchProgressChanged(WatchProgress.Ended);
        // The late Watched must not replace Ended, or the buttons would leave during the five
        // seconds that follow.
        controller.WatchProgressChanged(WatchProgress.Watched);
        Pass(5);
        Assert.True(always.Visible);
        // Playing again lifts the hold of the ended movie, and the buttons leave after three
        // seconds as before.
        controller.PlaybackStarted();
        Pass(3.2);
        Assert.False(always.Visible);
        // Through all these changes the bar is told to hide only once.
        Assert.Equal([ActivityBarEventType.HIDE_ACTIVITY_BAR], bar);
    }

    [Fact]
    public void Buttons_stay_while_the_player_writes_beside_the_movie()
    {
        var (isBusy, button) = (true, Element());
        // The controller gets a function and not a value, so it sees the later change of isBusy.
        using var controller = new UGCPreviewUIController(new UGCPreviewModel { AutoHideUIAfterAWhile = true }) { IsBusy = () => isBusy, UgcInfo = Creation("me") };
        controller.MapElement(button, new UGCPreviewUIElementModel { Modes = WithButtons });
        controller.SetupInitialMode(fullScreen: false, visible: true);

        controller.WatchProgressChanged(WatchProgress.Watched);
        Pass(5);
        Assert.True(button.Visible);

        isBusy = false;
        // The wait that was held back is begun by this call, once the player is no longer busy.
        controller.TryStartAutoHide();
        Pass(3.2);
        Assert.False(button.Visible);
    }

    [Fact]
    public void Buttons_that_have_left_by_themselves_come_back_with_the_pointer()
    {
        var button = Element();
        using var controller = new UGCPreviewUIController(new UGCPreviewModel { AutoHideUIAfterAWhile = true }) { UgcInfo = Creation("me") };
        controller.MapElement(button, new UGCPreviewUIElementModel { Modes = WithButtons });
        controller.SetupInitialMode(fullScreen: false, visible: true);

        Pass(2);
        // The pointer moves after two of the three seconds and starts the wait anew: two seconds
        // later the buttons are still there, and after four they are gone.
        controller.OnPointerMoved();
        Pass(2);
        Assert.True(button.Visible);

        Pass(2);
        Assert.False(button.Visible);
        controller.OnPointerMoved();
        Assert.True(button.Visible);

        // Here the player hides the buttons on purpose, and then the pointer must not bring them
        // back.
        controller.ToggleUIVisibility();
        controller.OnPointerMoved();
        Assert.False(button.Visible);
    }

    [Fact]
    public void A_heart_counts_once_and_is_never_less_than_none()
    {
        var creation = Creation("another");
        var told = 0;
        creation.PropertyChanged += (_, e) => told += e.PropertyName == "Reactions" ? 1 : 0;

        creation.AddReaction("loveit");
        creation.AddReaction("loveit");
        Assert.Equal((1, true), (creation.Reactions.Single().Count, creation.Reactions.Single().Reacted));

        creation.DeductReaction("loveit");
        // The second deduction finds a count of zero and leaves it there, and an unknown reaction
        // adds no entry. The entry for the heart itself stays in the list with a count of 0.
        creation.DeductReaction("loveit");
        creation.DeductReaction("other");
        Assert.Equal((0, false, 3), (creation.Reactions.Single().Count, creation.Reactions.Single().Reacted, told));
    }

    [Theory]
    [InlineData(200, 1, false)]
    [InlineData(403, 0, true)]
    public async Task A_heart_is_gone_when_the_server_agrees(int status, int expectedEvents, bool keepsHeart)
    {
        Environments.Discover("profilereactions");
        var toggle = new SceneObject("toggle", rect: true).AddComponent<LoveItToggleTemplate>();
        (toggle.LoveItButton, toggle.UnloveItButton) = (Button(), Button());
        var events = 0;
        toggle.UnlovitRequestSent += (_, _) => events++;
        // The first answer is the list of reactions that SetUGCInfo loads, and the second is the
        // reply to taking the heart away.
        Servers.Answer(200, """[{ "reactionTypeId": "loveit", "reacted": true, "count": 1 }]""").Answer(status);
        await toggle.SetUGCInfo(new PGCDownloadingInfoBase { Id = "creation" }, "another", default);

        toggle.UnloveItButton.Clicked.Invoke();
        Pass(0.5);

        // After a refusal no event is raised and the button for taking the heart away stays
        // active, so the player can try again.
        Assert.Equal((expectedEvents, keepsHeart), (events, toggle.UnloveItButton.SceneObject.ActiveSelf));
    }

    [Theory]
    [InlineData(200, 1)]
    [InlineData(403, 0)]
    public void A_heart_that_was_not_stored_is_taken_off_again(int status, int hearts)
    {
        Environments.Discover("profilereactions");
        var creation = Creation("another");
        creation.AddReaction("loveit");
        // The heart is already counted, and this leaves the action that takes it back if the
        // server refuses. It has to be in place before the request goes out.
        ReactionReceipt.Await("loveit", creation.Id, () => creation.DeductReaction("loveit"));
        Servers.Answer(status).Answer(status);

        new UGCBrowserController().ReactToUgc("loveit", creation.Id);
        Pass(0.5);
        Assert.Equal((hearts, hearts == 1), (creation.Reactions.Single().Count, creation.Reactions.Single().Reacted));

        // The second request has no Await before it, and its answer must leave the count as the
        // first one left it.
        new UGCBrowserController().ReactToUgc("loveit", creation.Id);
        Pass(0.5);
        Assert.Equal(hearts, creation.Reactions.Single().Count);
    }

    [Fact]
    public async Task Pages_follow_each_other_until_the_last_and_one_that_failed_is_asked_for_again()
    {
        // Two creations come first, then a failure, then a last page with one.
        var pages = new Pages(("2", 2), null, ("", 1));

        Assert.Equal(2, (await pages.RequestPage(default))!.Count);
        await Assert.ThrowsAsync<ServiceException>(() => pages.RequestPage(default));
        Assert.Single((await pages.RequestPage(default))!);
        Assert.Null(await pages.RequestPage(default));
        // The failed request does not move the place in the list, so "2" is asked for twice. The
        // fourth call returns null without asking, as only three requests are recorded.
        Assert.Equal([null, "2", "2"], pages.Asked);
    }

    private static UgcInfo Creation(string owner) => new(new UGCItemGraphData { Id = "creation", Owner = owner, Type = "Looks" });

    private static ContainerUI Element() => new SceneObject("element", rect: true).AddComponent<ContainerUI>();

    private static Button Button() => new SceneObject("button", rect: true).AddComponent<Button>();

    /// <summary>
    /// Runs frames of a tenth of a second until at least the given time has gone by. Smaller steps
    /// than one big jump let timers and tasks take their turns.
    /// </summary>
    private static void Pass(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 0.1)
            App.Loop.Step(0.1);
    }

    /// <summary>Answers with these pages: what follows, and how many creations there are. Null fails.</summary>
    private sealed class Pages(params (string Next, int Count)?[] answers) : BrowserDataProviderUgcBase
    {
        public List<string?> Asked { get; } = [];

        protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct)
        {
            // The request is noted before the answer is chosen, because the count of requests is
            // also the index of the answer.
            Asked.Add(nextPageId);
            // The pattern does not match a null answer, and so null ends in the exception.
            return answers[Asked.Count - 1] is var (next, count)
                ? Task.FromResult<EntriesUGCGraphData>(new() { NextPage = next, Entries = [.. Enumerable.Range(0, count).Select(i => new UGCItemGraphData { Id = "creation" + i })] })
                : throw new ServiceException("The service is away.");
        }
    }
}
