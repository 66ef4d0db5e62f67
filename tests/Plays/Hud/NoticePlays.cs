/*
 * Checks when notices that nobody asked for may appear, in which order they come, and that the
 * parts of the main screen leave each other room. The long test piles up events while Anna is busy
 * and expects them one by one once she is at rest. The timing tests show notices of their own
 * through INotices and measure in game time how long these hold back after a click or a move. The
 * layout tests open offer, banner and counter together and compare their places in several
 * windows. Each test builds and disposes its own town.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using LocalBackend;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Net;
using Zephra.UI;

namespace Plays;

public sealed class NoticePlays
{
    /// <summary>How far parts may reach into each other, as a share of the window.</summary>
    private const float Touch = 0.002f;

    /// <summary>
    /// Seconds that the slow texture takes in Load. The test adds two to it, so the notice may come
    /// eight seconds after the click at the earliest.
    /// </summary>
    private const double LoadingTime = 6;

    private const string Banner = "Host notification";

    /// <summary>The first friend brings the quest for ten, which the host explains.</summary>
    private const string FriendsQuest = "Conversation";

    /// <summary>
    /// The notices in the order in which they must come at home, with a run of banners counted as
    /// one. IsLeftAlone uses the same list as what must not show while she is busy, so a new entry
    /// here tightens both checks.
    /// </summary>
    private static readonly string[] AtHome =
    [
        "Level up", "Feature unlocked", "Feature unlocked", "New friend", "New friend", FriendsQuest, Banner,
        "LoginCalendar", "Reward centre", "Frame", "Season begins",
    ];

    /// <summary>
    /// From wide to high, with a square between them, since the parts are placed differently as the
    /// shape changes.
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(1500, 1000), (1280, 720), (1000, 1000), (1000, 1500), (540, 960)];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_that_happens_while_Anna_is_busy_comes_one_by_one_when_she_stands_still(bool onPhone)
    {
        using var town = new Town(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true, HasResidents = true } }, greetsPlayers: true);
        town.Backend.AdvanceToSeason("night-knitter", day: 10);
        var anna = town.Registered("Anna", onPhone).Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
        var id = anna.ProfileId;
        town.Backend.RaiseTo(id, level: 4);
        // Level 4 is celebrated now and opens the way to a first home. The celebration expected
        // later thus belongs to the rise to level 6.
        anna.Sees("Level up!").Clicks("OK").Finds(() => MyHomeLevelGatingController.MyProfileCanSelectFirstHome()).ClosesTheGame();
        town.Backend.AdvanceClock(TimeSpan.FromDays(1));

        // The half-written line keeps her busy from the start. Waiting for the requests to end
        // makes sure that what the backend had ready has arrived, so that the silence that follows
        // means something.
        anna.StartsTheGame().StandsIn().Types("I am writing", into: "Say something nice").Finds(() => !HttpRequest.IsAnyUnderWay, "all that waited for her");
        town.Backend.AddCollect(id, "Competition", coins: 50);
        town.Backend.AddItemCollects(id, "Competition", "headwear_beret");
        town.Backend.RaiseTo(id, level: 6);
        foreach (var deed in (string[])["petting", "petting", "petting", "game", "greeting"])
            town.Backend.Count(id, deed);
        foreach (var name in (string[])["Benny", "Carla"])
        {
            var friend = town.Backend.AddLookalike(id, name);
            town.Backend.Befriend(id, friend);
            // One event for each of the two friends, who also account for the two "New friend"
            // entries in AtHome.
            town.Backend.Push(id, "wishGrantedEvent", $$"""{ "friendId": "{{friend}}", "labelResourceIdentifier": "" }""");
        }

        IsLeftAlone(anna);

        // A friend on the bar has a place of his own, and does not wait. Nothing covers what he asks.
        town.Backend.Push(id, "invitedToRoomEvent", $$"""
            { "inviterProfileId": "{{town.Backend.AddLookalike(id, "Dora")}}", "roomId": "1", "roomType": "chatroom", "roomParameters": { "loadMode": "Asset", "Level": "basic_beach" } }
            """);
        anna.Clicks("Friend on the bar").Sees("Come and join me!").Picture($"notice-{(onPhone ? "phone" : "wide")}-invitation");
        IsLeftAlone(anna);

        // From here on she is busy in other ways: reading messages, choosing clothes, waiting for
        // a quiz and furnishing a home. Each must hold the notices back in the same manner.
        IsLeftAlone(anna.Clicks("Conversations").Sees("Messages"));

        // What she claims now is not offered again.
        anna.Presses(Key.Escape).Clicks("Rewards").Clicks("Claim all").Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() != null).Presses(Key.Escape);
        // The view of the claimed items has to be gone first, or the next click could meet it
        // instead of the window below.
        anna.Finds(() => App.Scenes.Find<VipItemCollectsRenderer>() == null).Clicks("Back").OpensTheWardrobe();
        IsLeftAlone(anna);
        anna.Clicks("Close Button").StandsIn().Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …");
        IsLeftAlone(anna);
        anna.Shows(onPhone ? "notice-phone-quiz" : "notice-wide-quiz").Clicks("Leave the quiz").StandsIn();
        IsLeftAlone(anna.Clicks("World map").Clicks("My home").Clicks("Cosy").Clicks("Move in").Clicks("Done"));

        // How many goals she has reached depends on those that the day has drawn for her.
        var notices = anna.SavesHome("Cat house").StandsAtHome().DismissesNotices(onPhone ? "notice-phone" : "notice-wide").ToList();
        Assert.InRange(notices.Count(notice => notice == Banner), 3, 5);
        // Drops a banner that directly follows another: quest, banner, banner, banner, calendar
        // becomes quest, banner, calendar. The range checked before takes care of their number.
        Assert.Equal(AtHome, notices.Where((notice, i) => notice != Banner || notices[i - 1] != Banner));

        // The talk about a lamp belongs to the plaza.
        Assert.Equal(["Conversation of the season"], anna.Clicks("World Map").Clicks("Plaza").StandsIn().DismissesNotices(onPhone ? "notice-phone-plaza" : "notice-wide-plaza"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_untouched_room_is_calm(bool onPhone)
    {
        using var town = new Town();
        var anna = town.Registered("Anna", onPhone: onPhone);
        // Without the membership the VIP Club on the list would turn her away. The restart follows
        // the grant, so that she begins the session as a member.
        town.Backend.GrantVip(anna.ProfileId, TimeSpan.FromDays(1));
        anna.Restarts().StandsIn().Finds(() => Notices.IsCalm);
        foreach (var (label, room) in new[] { ("Beach", "basic_beach"), ("Forest", "basic_forest"), ("Isle", "star_gulf_isle"), ("VIP Club", "basic_vip_club") })
            anna.Clicks("World Map").Clicks(label).StandsIn(room).Finds(() => Notices.IsCalm);
        anna.MovesIn("Cosy").Clicks("Done").SavesHome("Cat house").StandsAtHome().Finds(() => Notices.IsCalm);
    }

    [Fact]
    public void What_the_player_has_clicked_comes_first_however_long_it_loads()
    {
        using var town = new Town();
        var anna = town.Registered("Anna").Finds(() => Notices.IsCalm);

        var (departure, delay) = anna.Ask(ComeAfterClick);
        // The click has to wait for the departure. Released any earlier, the button would go
        // unnoticed by Fetch, and the notice would wait for a second click.
        anna.Until(() => departure.IsCompleted ? null : "waits in vain for a notice").ClicksFloor(-2, -2);

        // Six seconds of loading and at least two of rest after it.
        Assert.True(anna.WaitsFor(delay) >= LoadingTime + 2);
        Assert.True(anna.WaitsFor(anna.Ask(() => ComeAfterMove(NoticeKind.Tour))) >= 1);

        // Whoever thinks about a riddle also rests for a while.
        anna.Finds(() => (UnaskedPopups.Leisure = 6) > 0);
        // The assignment sits inside the condition to run within the game. It yields 6, so the
        // condition holds at once, and a hint must now wait that long after the last move.
        Assert.True(anna.WaitsFor(anna.Ask(() => ComeAfterMove(NoticeKind.Hint))) >= 6);
    }

    [Fact]
    public void News_that_open_by_themselves_take_no_click_while_their_cards_are_just_coming()
    {
        using var town = new Town();
        var anna = town.Registered("Anna");
        // The delay is set before the news open, so that the panel is there for a while before its
        // cards are.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1.5));

        Assert.True(anna.WaitsFor(anna.Ask(IsFirstCardDeaf)));
    }

    [Fact]
    public void What_cannot_wait_may_cover_a_notice()
    {
        using var town = new Town();

        var anna = town.Registered("Anna").Does(() =>
        {
            // The notice is detached because it ends when the celebration is closed, which happens
            // in the clicks further down. Waiting for it here would block the test.
            ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Level, static _ => Task.FromResult(true), CelebrateAndWarn).Detach("Nothing was celebrated");
            return Task.CompletedTask;
        });

        // The warning lies on top and is closed first. The celebration must still be there beneath
        // it.
        anna.Clicks("Stay").DoesNotSee("Stay").Sees("Level up!").Clicks("OK").DoesNotSee("Level up!");
    }

    [Theory]
    [InlineData(HostNotificationDispatchType.None, false)]
    [InlineData(HostNotificationDispatchType.DailyQuest, true)]
    public void The_hosts_banner_takes_only_clicks_that_it_needs(HostNotificationDispatchType leadsTo, bool takesClicks)
    {
        using var town = new Town();
        var anna = town.Registered("Anna").Does(() =>
        {
            Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = "VYX2_LOOK_HOW", HostImage = "host_face", TimeToExist = 60, DispatchType = leadsTo });
            return Task.CompletedTask;
        }).Finds(() => App.Scenes.Find<HostNotificationView>() is { Container: { SceneObject.ActiveSelf: true, AnchoredPosition.X: 0 } });

        // The middle of the banner takes a click if it leads somewhere. Near the left edge, at the
        // same height, the click must reach the world in both cases.
        Assert.Equal((takesClicks, false), anna.Ask(() => (TakesClickAt(0.5f), TakesClickAt(0.1f))));

        static bool TakesClickAt(float share)
        {
            var banner = App.Scenes.Find<HostNotificationView>()!.Container.GetViewportRect(Managers.UIManager.Camera);
            // Asks whether the foremost hit belongs to the interface. The list pattern also fails
            // on an empty result, so hitting nothing counts as not taking the click. A banner
            // between 0.8 and 0.9 of a height of 720 is tried at 612.
            return App.Events.RayCastAll(new Vector2(share * App.Screen.Width, (banner.YMin + banner.YMax) / 2f * App.Screen.Height)) is [{ IsUI: true }, ..];
        }
    }

    [Fact]
    public void The_parts_of_the_main_screen_keep_apart_in_every_window()
    {
        using var town = new Town();
        // Her own home brings the button for editing it onto the screen, which joins the offer and
        // the banner in the comparison.
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").SavesHome("Cat house").StandsAtHome().Does(async () =>
        {
            await ShowOffer();
            Controllers.Get<HostNotificationPopupHandler>().Open(new HostNotificationData { Locale = "VYX2_LOOK_HOW", HostImage = "host_face", TimeToExist = 600 });
        }).Finds(() => App.Scenes.Find<HostNotificationView>() is { Container: { SceneObject.ActiveSelf: true, AnchoredPosition.X: 0 } });
        KeepApart("home");

        anna.Clicks("World Map").Clicks("Plaza").StandsIn().Does(ShowOffer).Does(ShowCounter).Finds(() => App.Scenes.Find<QuestSliderCounterView>() != null);
        KeepApart("room");

        void KeepApart(string place)
        {
            // FindOverlap returns null when nothing overlaps, which is what Until takes as
            // success. Otherwise its text names the two parts.
            foreach (var (width, height) in Windows)
                anna.ResizesTheWindow(width, height).Until(() => anna.Ask(FindOverlap)).Shows($"places-{place}-{width}x{height}");
        }
    }

    [Fact]
    public void In_a_high_window_the_counter_of_a_quest_leaves_the_host_and_all_panels_free()
    {
        using var town = new Town();
        var anna = town.Registered("Anna", onPhone: true).Does(ShowCounter).Finds(() => App.Scenes.Find<QuestSliderCounterView>() != null).ClicksFloor(-1.7f, -0.5f);

        foreach (var (width, height) in ((int, int)[])[(540, 960), (1000, 1500)])
        {
            anna.ResizesTheWindow(width, height).Waits(2).Finds(() => IsShown() && IsBelowFaceOfHost());
            anna.Clicks("Chat history").Finds(() => IsShown() && IsAboveHistory()).Shows($"counter-history-{width}x{height}");
            anna.Clicks("Animations Button").Sees("Mine").Finds(() => !IsShown());
            // The second click closes the backpack again, so that the next window size starts with
            // the counter in view.
            anna.Clicks("Backpack").Sees("My backpack").Finds(() => !IsShown()).Clicks("Backpack").DoesNotSee("My backpack");
        }

        static bool IsShown() => Counter().Get<PartOfMainScreen>()!.IsVisible;

        static bool IsBelowFaceOfHost()
        {
            // His greeting hangs at the top of his eyes, and his chin is one unit lower.
            var chin = App.Scenes.Find<PlimDorroSpeechBubbleBehaviour>(includeInactive: true)!.Transform.Position - Vector3.UnitY;
            // Heights in the viewport grow upwards, so the upper edge of the counter has to stay
            // below the chin.
            return PlaceOf(Counter()).YMax < App.Stage.MainCamera!.WorldToViewport(chin).Y;
        }

        // The var pattern matches any value and merely gives the history a name, so that it can be
        // compared within one expression.
        static bool IsAboveHistory() =>
            App.Scenes.Find<ChatFeedView>()!.GetAllInChildren<RectTransform>().First(part => part.Name == "History") is var history && PlaceOf(Counter()).YMin >= PlaceOf(history).YMax;

        static RectTransform Counter() => App.Scenes.Find<QuestSliderCounterView>()!.RectTransform;

        static Rect PlaceOf(RectTransform part) => part.GetViewportRect(Managers.UIManager.Camera);
    }

    /// <summary>Gives the seconds between a click that makes something load and a notice that was on its way then, and tells when it is.</summary>
    private static (Task Departure, Task<double> Delay) ComeAfterClick()
    {
        // The zero in clicked doubles as "not clicked yet", which Fetch relies on. These variables
        // are shared by the local functions, and Show reads them once the notice is over.
        var (departure, clicked, came) = (new TaskCompletionSource(), 0.0, 0.0);
        return (departure.Task, Show());

        async Task<double> Show()
        {
            await ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Tour, Fetch, Come);
            return came - clicked;
        }

        async Task<bool> Fetch(CancellationToken token)
        {
            // Should the notice be fetched anew after the click, it is ready at once. Without this
            // it would wait for another click and start another load.
            if (clicked > 0)
                return true;

            departure.TrySetResult();
            await App.Loop.Until(static () => App.Input.WasButtonReleased(0), token);
            clicked = App.Clock.Time;
            // Loading goes on by itself while Fetch reports that the notice is ready. This makes
            // the case under test: a notice in hand while the click still has something to load.
            Load().Detach("Nothing loads");
            return true;
        }

        Task Come(CancellationToken token)
        {
            came = App.Clock.Time;
            return Task.CompletedTask;
        }

        static async Task Load()
        {
            // The loader yields no texture. What matters is that the asset manager has a load
            // under way for LoadingTime seconds, and the loader is held until that has ended.
            using var loader = Managers.AssetManager.LoadRawTexture(static async () =>
            {
                await App.Loop.Seconds(LoadingTime);
                return null;
            }, "slow");
            await loader;
        }
    }

    /// <summary>Gives the seconds between the last move of a hand that is about to click, and a notice.</summary>
    private static async Task<double> ComeAfterMove(NoticeKind kind)
    {
        var (moved, came) = (0.0, 0.0);
        var notice = ServiceLocator.GetInstance<INotices>().Show(kind, static _ => Task.FromResult(true), _ =>
        {
            came = App.Clock.Time;
            return Task.CompletedTask;
        });
        // Twenty moves at intervals of 0.2 seconds keep the hand busy for about four seconds.
        // Going right and left in turn leaves the pointer where it began.
        for (var move = 0; move < 20; move++)
        {
            App.Input.FeedMouse(App.Input.MousePosition + new Vector2(move % 2 == 0 ? 20 : -20, 0));
            // Taken before the pause, so the last pause already counts as rest.
            moved = App.Clock.Time;
            await App.Loop.Seconds(0.2);
        }

        await notice;
        return came - moved;
    }

    /// <summary>
    /// Opens the news as a notice, catches the first card as soon as the scene has one, and asks
    /// whether a press on its middle is ignored at that moment.
    /// </summary>
    private static async Task<bool> IsFirstCardDeaf()
    {
        ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Greeting, static _ => Task.FromResult(true), static token => new NewsCenter().Open().UntilClosed(token)).Detach("No news came");
        NewsRendererBase? card = null;
        await App.Loop.Until(() => (card = App.Scenes.Find<NewsRendererBase>()) is not null);
        // The card is measured after the end of the frame in which it was found, not halfway
        // through that frame.
        await App.Loop.EndOfFrame();
        var place = card!.RectTransform.GetViewportRect(Managers.UIManager.Camera);
        // Turns shares of the window into pixels: a card from 0.2 to 0.4 in a width of 1280 is
        // pressed at 384.
        return App.Events.IgnoresPressAt(new Vector2((place.XMin + place.XMax) / 2f * App.Screen.Width, (place.YMin + place.YMax) / 2f * App.Screen.Height));
    }

    private static async Task CelebrateAndWarn(CancellationToken token)
    {
        // It is in memory then, and opens in the same frame.
        using var popup = Managers.AssetManager.LoadAssetAsync<SceneObject>(TemplateResolver.GetVariantAddress("zep_generic_flex_popup"));
        await popup;
        // The order matters: the celebration opens first and the warning comes over it. The task
        // ends with the celebration, so closing the warning alone does not end the notice.
        var celebration = LevelUpPopup.Open();
        GenericPopupHelper.ShowPopup("Wait", "Wait", "Stay", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        await celebration.UntilClosed(token);
    }

    /// <summary>
    /// Hangs the offer into the top left corner of the bar if that corner is ready, and otherwise
    /// passes no parent.
    /// </summary>
    private static Task ShowOffer() => Managers.ViewManager.OpenTemplateAsync<WelcomeOfferButtonView>(
        "ui_welcome_offer_button", PersistentUIManager.Instance.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out var corner) ? corner : null, default);

    private static async Task ShowCounter()
    {
        // The quest is fetched before the event goes out, so that the counter does not open ahead
        // of the quest it counts.
        await QuestManager.TryGetQuest(Make10FriendsQuestsController.QUEST_ID);
        EventBus.Instance.Publish(new OpenQuestSliderCounterEvent(Make10FriendsQuestsController.QUEST_ID, "img_anchor_rado_portrait", "VYX2_INTRO_FIRST_FRIENDS"));
    }

    /// <summary>
    /// Gives a notice three seconds to turn up. No notice at all passes, and so does one that is
    /// missing from AtHome.
    /// </summary>
    private static void IsLeftAlone(Player player) => Assert.DoesNotContain(player.Waits(3).Notice, AtHome);

    /// <summary>
    /// Collects the parts on screen as shares of the window and describes the first two that
    /// overlap, or returns null. Parts with the same owner are not compared, so the buttons within
    /// one bar may touch.
    /// </summary>
    private static string? FindOverlap()
    {
        var parts = new List<(string Owner, string Name, Rect Place)>();
        Add("faces", Managers.UIManager.GetInstance("activity-bar-strip")?.RectTransform);
        Add("banner", App.Scenes.Find<HostNotificationView>()?.Container);
        Add("home", App.Scenes.Find<MyHomeOwnerView>()?.EditButton.Transform.Parent as RectTransform);
        Add("counter", App.Scenes.Find<QuestSliderCounterView>()?.RectTransform);
        // Each button of a visible bar is added, not the bar itself, whose empty stretches may lie
        // under other parts.
        foreach (var type in Enum.GetValues<PersistentUIType>().Where(PersistentUIManager.Instance.IsShown))
        {
            PersistentUIManager.Instance.PersistentUiIsReady(type, out var bar);
            foreach (var button in bar!.GetAllInChildren<Button>())
                Add(type.ToString(), button.RectTransform);
        }

        return parts.SelectMany(one => parts.Where(other => one.Owner != other.Owner && Overlap(one.Place, other.Place)).Select(other => $"sees {one.Name} and {other.Name} overlap")).FirstOrDefault();

        // Two parts must share more than Touch in both directions. One that begins at 0.499 where
        // the other ends at 0.5 passes, since 0.499 is not below 0.498.
        static bool Overlap(Rect one, Rect other) =>
            one.XMin < other.XMax - Touch && other.XMin < one.XMax - Touch && one.YMin < other.YMax - Touch && other.YMin < one.YMax - Touch;

        // Takes null for a part that is not on screen and leaves it out, so the same list serves
        // the home and the plaza.
        void Add(string owner, RectTransform? part)
        {
            if (part is not null)
                parts.Add((owner, $"{owner}/{part.Name}", part.GetViewportRect(Managers.UIManager.Camera)));
        }
    }
}
