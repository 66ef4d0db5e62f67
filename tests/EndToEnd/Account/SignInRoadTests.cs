using Engine;
using Engine.Text;
using Engine.UI;
using LocalBackend.Tests.Net;
using Vyx2;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Startup;
using Zephra.UI;

namespace EndToEnd.Account;

/// <summary>The whole program starts, and a player signs in to the local backend.</summary>
public sealed class SignInRoadTests : IDisposable
{
    private const string Password = "correct horse";

    private readonly OwnBackend backend = new();
    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
    private readonly List<string> road = [];

    public SignInRoadTests()
    {
        BackendAddress.Value = backend.Server.Address;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Finish(App.Loop.Until(() => App.Lifecycle.IsReady));

        var bus = EventBus.Instance;
        bus.BindToEvent<VYX2ScreenEvent>(e => road.Add(e.Type.ToString()));
        bus.BindToEvent<ScreenEvent>(e => road.Add(e.Type.ToString()));
        bus.BindToEvent<PresenceEvent>(e => road.Add("presence " + e.Type));
        bus.BindToEvent<RelationshipEvent>(e => road.Add(e.Type.ToString()));
        bus.BindToEvent<MembershipEvent>(e => road.Add("membership of " + e.Profile?.Name));
        bus.BindToEvent<ProfileAttributesEvent>(_ => road.Add("attributes"));
        bus.BindToEvent<GameProgressEvent>(e => road.Add(e.Progress + " %"));
        Managers.SceneManager.SceneLoaded += scene => road.Add("scene " + scene.SceneName);
    }

    private static UserSession Session => DataModels.Get<UserSession>();

    public void Dispose()
    {
        runtime.Dispose();
        backend.Dispose();
    }

    [Fact]
    public void A_registered_player_makes_his_first_avatar_and_gets_into_the_game_then_and_the_next_time()
    {
        SignIn("Anna");
        Expect("SHOW_SPLASH_SCREEN_WITH_NEWS", "7 %", "presence CONNECT", "REFRESH_ALL_RELATIONSHIPS", "membership of Anna", "HIDE_SPLASH_SCREEN");
        Assert.DoesNotContain("scene Divuv", road);

        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("15 %");
        Expect("SHOW_SPLASH_SCREEN", "membership of Anna", "scene Divuv", "attributes");
        Assert.Equal("Girl", AvatarGender.GetGender());
        Finish(App.Loop.Until(() => DataModels.Get<ExperienceLevels>().LevelSchema.Count > 0));

        DataModels.Get<ChatRoomUserData>().Mood = "happy";
        road.Clear();
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

        // The room that he has left stays covered until the stage is there.
        Assert.DoesNotContain("HIDE_SPLASH_SCREEN", road);
        WaitFor("scene PreLogin");
        Assert.Equal((false, "default"), (MyProfile.Instance.HasAttributes, DataModels.Get<ChatRoomUserData>().Mood));

        road.Clear();
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("15 %");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Expect("7 %", "scene Divuv", "attributes");

        var coins = DataModels.Get<Wallet>().GetAmount("soft");
        backend.Server.Control.Grant(Session.Profile!.Id!, "soft", 25);
        Finish(App.Loop.Until(() => DataModels.Get<Wallet>().GetAmount("soft") == coins + 25));
    }

    [Fact]
    public void A_guest_is_remembered_while_the_service_is_out_of_reach_or_someone_mistypes_and_forgotten_when_it_refuses_him()
    {
        SignUp("Berta", isGuest: true);
        Session.Login = new() { LoginName = "GB|Berta", Password = Password, IsGuest = true };

        FailNext("/token");
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("SHOW_LOGIN_SCREEN");
        Assert.Equal(Password, Session.Login?.Password);

        road.Clear();
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|Berta", LoginPassword = "typo" } }));
        WaitFor("SHOW_LOGIN_SCREEN");
        Assert.Equal(Password, Session.Login?.Password);

        road.Clear();
        Session.Login!.Password = "wrong";
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("SHOW_LOGIN_SCREEN");
        Assert.Null(Session.Login);
    }

    [Fact]
    public void A_new_guest_who_cannot_be_made_does_not_cost_the_earlier_one_his_password()
    {
        SignIn("Hanna", isGuest: true);
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));

        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new() { Username = "Hanna", Culture = "en-GB" } }));
        WaitFor("SHOW_CREATE_USERNAME");

        Assert.Equal((Password, Password), (Session.Login?.Password, DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single().Password));
    }

    [Fact]
    public void A_new_guest_whose_making_was_not_answered_is_found_by_the_next_try()
    {
        var wish = new LoginPayload { CreateLoginPayload = new() { Username = "Hanna", Culture = "en-GB" } };
        backend.Server.Control.LoseAnswers("edgelogins");
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, wish));
        WaitFor("SHOW_CREATE_USERNAME");
        Assert.Equal("GB|Hanna", Session.Login?.LoginName);

        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, wish));

        Finish(App.Loop.Until(() => Session.IsLoggedIn()));
        Assert.Equal("Hanna", Session.Profile?.Name);
    }

    [Fact]
    public void The_last_wish_for_a_loading_screen_wins_while_it_loads()
    {
        var screen = SplashScreenWithNewsController.Instance;

        var showing = screen.Show(default);
        screen.Hide();
        Finish(showing);
        RunFrames(2);
        Assert.Empty(App.Scenes.FindAll<SplashScreenWithNewsView>());

        Finish(Task.WhenAll(screen.Show(default), screen.Show(default)));
        Assert.Single(App.Scenes.FindAll<SplashScreenWithNewsView>());
    }

    [Fact]
    public void A_wait_that_lasts_brings_news_with_a_picture()
    {
        SignIn("Ines");

        Finish(SplashScreenWithNewsController.Instance.Show(default));
        var news = SplashScreenWithNewsController.Instance.View!.Transform.Find("News")!;
        Assert.False(news.SceneObject.ActiveSelf);
        Finish(App.Loop.Until(() => news.SceneObject.ActiveSelf));

        Assert.NotNull(news.Find("Picture")!.Get<Image>()!.Sprite);
        Assert.NotEmpty(news.Find("Body")!.Get<TextGraphic>()!.Text);
    }

    [Fact]
    public void Who_closes_the_game_while_it_signs_her_in_is_not_told_of_a_failure()
    {
        SignIn("Greta");
        EventBus.Instance.BindToEvent<LoginEvent>(e => road.Add(e.Type.ToString()));
        Publish(new LoginEvent(LoginEventType.AUTO_LOGIN, new LoginPayload { SessionData = Session }));
        RunFrames();

        Publish(new AppEvent(AppEventType.APPLICATION_QUIT, ""));
        Finish(App.Loop.Seconds(0.5f));
        Assert.DoesNotContain("LOGIN_FAILED", road);
    }

    [Theory]
    [InlineData(LoginEventType.AUTO_LOGIN, "/logins/")]
    [InlineData(LoginEventType.LOGIN_TOKEN_RECEIVED, "/token")]
    [InlineData(LoginEventType.LOGIN_SUCCESSFUL, "/token")]
    [InlineData(LoginEventType.AUTO_LOGIN, "/attributes")]
    public void A_guest_gets_in_at_his_second_attempt_whatever_the_service_did_not_answer_at_the_first(LoginEventType step, string path)
    {
        SignUp("Greta", isGuest: true);
        Session.Login = new() { LoginName = "GB|Greta", Password = Password, IsGuest = true };
        FailAfter(step, path);
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        Finish(App.Loop.Until(() => Popups.Any()));
        Assert.Equal(Password, Session.Login?.Password);

        if (path == "/attributes")
        {
            Accept("Code: 3577");
        }
        else
        {
            Expect("SHOW_SPLASH_SCREEN_WITH_NEWS", "SHOW_LOGIN_HISTORY", "HIDE_SPLASH_SCREEN");
            Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        }

        WaitFor("HIDE_SPLASH_SCREEN");
        Assert.Contains("presence CONNECT", road);
    }

    [Fact]
    public void A_player_is_asked_to_try_again_until_the_service_answers_or_he_is_signed_out()
    {
        SignUp("Hanna", isGuest: false);
        FailAfter(LoginEventType.LOGIN, "/attributes");
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|Hanna", LoginPassword = Password } }));
        Finish(App.Loop.Until(() => Popups.Any()));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        WaitForQuiet();

        // His access has run out, so the question does not even leave the machine. That is no reason for a second avatar.
        Session.Token!.ExpiresAt = default;
        FailNext("/token");
        road.Clear();
        Accept("Code: 3577");
        Finish(App.Loop.Until(() => Popups.Any()));
        Assert.Empty(road);

        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Assert.DoesNotContain("SHOW_SPLASH_SCREEN", road);
        Assert.Contains("SHOW_LOGIN_HISTORY", road);
        Accept("Code: 3577");
        Assert.Empty(Popups);
    }

    [Fact]
    public void A_new_guest_comes_in_with_a_password_that_only_this_machine_knows()
    {
        backend.Server.Control.FailOnce("/avatars", 400);
        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new CreateLoginPayload { Username = "Frida", Culture = "da-DK" } }));
        Finish(App.Loop.Until(() => Popups.Any()));

        Assert.Equal(("DK|Frida", true), (Session.Login!.LoginName, Session.Profile!.IsGuest()));
        Assert.Matches("^pass[0-9a-f]{32}$", Session.Login.Password);
        Expect("SHOW_FIRST_TIME_LOADING_SCREEN", "5 %");

        Publish(new SceneEvent(SceneEventType.CHANGE_SCENE, "Atlantis"));
        WaitFor("scene Error");
    }

    [Fact]
    public void A_guest_who_is_sent_back_because_his_avatar_is_out_of_reach_can_still_come_in()
    {
        PlainPreview.Show(VyxAvatarModel.Active);
        Managers.SceneManager.SceneLoaded += FailBothAttempts;
        Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = new CreateLoginPayload { Username = "Greta" } }));
        WaitFor("scene PreLogin");
        Expect("SHOW_FIRST_TIME_LOADING_SCREEN", "scene Divuv", "SHOW_LOGIN_HISTORY", "HIDE_FIRST_TIME_LOADING_SCREEN");

        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("15 %");

        void FailBothAttempts(SceneContextData scene)
        {
            if (scene.SceneName != "Divuv")
                return;

            Managers.SceneManager.SceneLoaded -= FailBothAttempts;
            FailNext("/attributes");
            FailNext("/attributes");
        }
    }

    [Fact]
    public void A_guest_whose_secrets_were_lost_comes_in_where_the_backend_is_his_own_and_is_told_so_elsewhere()
    {
        SignIn("Berta", isGuest: true);
        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        var berta = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single();
        (berta.Password, berta.RefreshToken) = (null, null);
        var lockedOut = "";
        EventBus.Instance.BindToEvent<GuestLockedOutEvent>(e => lockedOut = e.Name);

        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = berta }));
        Finish(App.Loop.Until(() => lockedOut == "Berta"));
        Assert.Same(berta, DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single());

        road.Clear();
        GuestKeys.Replace = backend.Server.ReplaceGuestPassword;
        Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = berta }));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.True(GuestPassword.Is(DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single().Password));

        SignUp("Carla", isGuest: false);
        Assert.False(backend.Server.ReplaceGuestPassword("GB|Carla", "stolen"));
    }

    [Fact]
    public void Whom_this_machine_remembers_comes_in_also_without_a_session()
    {
        SignIn("Ingrid");
        Session.Reset();
        Session.Token = null;
        road.Clear();
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.Equal("Ingrid", Session.Profile?.Name);
    }

    [Fact]
    public void Whoever_leaves_while_the_game_still_asks_for_his_things_leaves_none_to_the_next_player()
    {
        SignIn("Ingrid");
        PlainPreview.Show(VyxAvatarModel.Active);
        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("scene Divuv");
        RunFrames(2);

        Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        WaitFor("scene PreLogin");
        Assert.False(MyProfile.Instance.HasAttributes);
    }

    [Fact]
    public void What_a_first_avatar_wears_is_bought_once_however_often_something_goes_wrong()
    {
        SignIn("Clara");
        var (shoes, skin, free) = (Item("shoes"), Item("skin", ItemTags.Skin), Item("shirt", ItemTags.Free));
        var avatar = new VyxAvatarModel();
        avatar.AddItem(skin);
        avatar.AddItem(shoes);
        avatar.AddItem(free);
        avatar.Activate();
        PlainPreview.Show(VyxAvatarModel.Active);
        var shop = new PickyShop();
        Services.Instance.Add(shop, typeof(IManagedPurchaseService));
        backend.Server.Control.FailOnce("/avatars", 400);

        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        Accept("Code: 3423");
        Accept("Code: 3423");
        WaitFor("15 %");

        Assert.Equal(["shoes skin", "shoes skin"], shop.Asked);
        Assert.Equal(["shirt", "shoes", "skin"], avatar.GetAllItems().Select(item => item.ItemId));
        Assert.Equal([false, true, true], avatar.GetAllItems().Select(item => item.InventoryId is not null));
    }

    [Fact]
    public void Whoever_comes_back_to_his_window_before_the_line_does_stays_signed_in()
    {
        SignIn("Clara");
        WaitForQuiet();
        Session.Token!.ExpiresAt = DateTime.MinValue;
        FailNext("/token");

        Publish(new AppEvent(AppEventType.APPLICATION_FOCUS, focus: true));
        WaitForQuiet();
        Assert.True(Session.IsLoggedIn());

        (Session.Token.ExpiresAt, Session.Token.RefreshToken) = (DateTime.MinValue, "revoked");
        Publish(new AppEvent(AppEventType.APPLICATION_FOCUS, focus: true));
        WaitFor("SHOW_LOGIN_OR_HISTORY");
    }

    /// <summary>The program ended before the avatar was saved, and what it wore had been bought.</summary>
    [Fact]
    public void An_avatar_that_is_made_anew_wears_what_the_player_owns_and_buys_only_the_rest()
    {
        SignIn("Clara");
        string[] worn = ["girl_hair_bob", "girl_top_tee"];
        var id = Session.Profile!.Id!;
        backend.Server.Control.GrantItem(id, worn[0]);
        Finish(Services.Require<IManagedInventoryService>().ForceUpdateInventory(id, null, default));
        var shop = Finish(Services.Require<IManagedShopService>().LookUpShop("shop_vyx2_avatarcreator", null, default))!;
        var offers = Finish(Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, null, 1, 1000, default));
        var avatar = new VyxAvatarModel();
        foreach (var itemId in worn)
            avatar.AddItem((VyxAvatarItemRelation)offers.Single(item => item.Item.Id == itemId));
        avatar.Activate();
        PlainPreview.Show(VyxAvatarModel.Active);

        Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
        WaitFor("15 %");

        Assert.All(avatar.GetAllItems(), item => Assert.NotNull(item.InventoryId));
        Assert.Equal(worn, backend.Server.Control.ItemsOf(id).Intersect(worn).Order());
    }

    [Fact]
    public void A_player_is_asked_before_he_logs_out_for_good_and_a_guest_once_he_has_answered_the_other_question()
    {
        SignIn("Dora");
        Publish(new LogoutEvent(LogoutEventType.PROMPT_LOGOUT_CONFIRMATION));
        Accept("VYX2_LOGOUT_TEXT");
        Assert.Equal((false, true), (Session.IsLoggedIn(), Session.Login is null));
        Assert.All(DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins, login => Assert.Null(login.Password));

        SignIn("Emma", isGuest: true);
        var offers = 0;
        EventBus.Instance.BindToEvent<RegistrationEvent>(_ => offers++);
        Publish(new VYX2UserEvent(VYX2UserEventType.REQUEST_LOGOUT));
        Publish(new VYX2UserEvent(VYX2UserEventType.REQUEST_LOGOUT));
        Assert.Equal((2, 0), (offers, Popups.Count()));
        Controllers.Get<RegistrationFlowController>().OnCancelled();
        Accept("VYX2_LOGOUT_GUEST_TEXT");
        Assert.Empty(Popups);
        Assert.False(Session.IsLoggedIn());
    }

    [Fact]
    public void A_player_whose_access_has_run_out_while_he_was_away_stays_in_touch()
    {
        SignIn("Frida");

        WaitForQuiet();
        road.Clear();
        backend.Server.Control.ExpireTokens(Session.Profile!.Id!);
        backend.Server.Control.DropSockets(Session.Profile.Id!);
        WaitFor("presence AUTHENTICATION_FAILED");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.True(Session.IsLoggedIn());
    }

    [Fact]
    public void A_player_who_goes_on_at_another_machine_leaves_this_one_until_he_takes_over_again()
    {
        SignIn("Karla");
        var presence = "http://" + DataModels.Get<DiscoveryDataModel>().GetEndpoint("PresenceService");
        var other = Finish(GameSocket.Open($"{presence}/{Finish(new GetPresenceServerRequest(presence).TrySend(default))}"));
        Finish(other.Send("10", new { messageContent = new { username = Session.Profile!.Id, access_token = Session.Token!.AccessToken, sessionId = "other" } }));
        Assert.False(other.Expect("11").Value<bool>("success"));
        road.Clear();
        Finish(other.Send("44"));
        Assert.True(other.Expect("11").Value<bool>("success"));
        WaitFor("SHOW_LOGIN_HISTORY");
        Assert.Equal((false, Password), (Session.IsLoggedIn(), Session.Login?.Password));
        Assert.False(PresenceConnection.Instance.CanConnect);

        road.Clear();
        Publish(new PresenceEvent(PresenceEventType.RECONNECT));
        Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
        WaitFor("presence AUTHENTICATION_FAILED");
        Accept("ZEP_LOGGED_IN_ELSEWHERE");
        WaitFor("presence AUTHENTICATION_SUCCESS");
        Assert.Single(road, "presence CONNECTED");
        Assert.False(other.Expect("12").Value<bool>("reconnect"));
        Finish(other.DisposeAsync().AsTask());
    }

    private static IEnumerable<GenericFlexPopupView> Popups => App.Scenes.FindAll<GenericFlexPopupView>().Where(popup => !popup.IsDestroyed);

    private static VyxAvatarItemRelation Item(string id, params string[] tags) => (VyxAvatarItemRelation)new VYXManagedContentFactory().CreateItemRelation(
        new ItemDescription
        {
            Id = id,
            Tags = [.. tags.Append(ItemTags.Garment).Select(tag => new ItemTag(tag))],
            AdditionalData = new ItemAdditionalData { GameData = new VYXGameData { Types = [id] } },
        },
        new ItemListing { Id = id, Price = new ListingPrice { Currency = "soft", SalesPrice = 30 } },
        inventoryRelation: null);

    /// <summary>Waits for a popup and clicks its button.</summary>
    private static void Accept(string bodyKey)
    {
        var body = Managers.LocalizationManager.Translate(bodyKey);
        Finish(App.Loop.Until(() => Popups.Any(popup => popup.ViewModel?.Body1 == body)));
        Popups.Single(popup => popup.ViewModel?.Body1 == body).ViewModel!.AcceptCommand.Execute();
        RunFrames(2);
    }

    private static void Publish(EventBase e) => EventBus.Instance.Publish(e);

    private void SignIn(string name, bool isGuest = false)
    {
        SignUp(name, isGuest);
        road.Clear();
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|" + name, LoginPassword = Password } }));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        WaitFor("HIDE_SPLASH_SCREEN");
    }

    /// <summary>Lets all attempts of the first such request fail that follows the step.</summary>
    private void FailAfter(LoginEventType step, string path)
    {
        EventBus.Instance.BindToEvent<LoginEvent>(Fail);

        void Fail(LoginEvent e)
        {
            if (e.Type != step)
                return;

            EventBus.Instance.UnbindFromEvent<LoginEvent>(Fail);
            FailNext(path);
        }
    }

    /// <summary>Lets all attempts of the next such request fail.</summary>
    private void FailNext(string path)
    {
        for (var attempt = 0; attempt < 4; attempt++)
            backend.Server.Control.FailOnce(path);
    }

    private static void SignUp(string name, bool isGuest)
    {
        var (login, _) = Finish(Services.LoginService.CreateLoginAndProfileWithRecaptcha(name, isGuest, Password, "en-GB", "").TrySend(default));
        Assert.NotNull(login);
        Session.Reset();
    }

    /// <summary>These steps came in this order, with others between them.</summary>
    private void Expect(params string[] steps)
    {
        var at = 0;
        foreach (var step in road)
            at += at < steps.Length && steps[at] == step ? 1 : 0;
        Assert.True(at == steps.Length, $"{steps.ElementAtOrDefault(at)} is missing:\n{string.Join("\n", road)}");
        road.Clear();
    }

    /// <summary>A request that is still under way could renew the token before what is tested does.</summary>
    private static void WaitForQuiet()
    {
        var latest = App.Clock.Time;
        Finish(App.Loop.Until(() => App.Clock.Time > (latest = HttpRequest.IsAnyUnderWay ? App.Clock.Time : latest) + 1));
    }

    private void WaitFor(string step)
    {
        try
        {
            Finish(App.Loop.Until(() => road.Contains(step)));
        }
        catch (TimeoutException)
        {
            Assert.Fail($"{step} never came:\n{string.Join("\n", road)}");
        }
    }

    /// <summary>Refuses the first purchase.</summary>
    private sealed class PickyShop : IManagedPurchaseService
    {
        public List<string> Asked { get; } = [];

        public Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token) =>
            throw new NotSupportedException();

        public Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
            string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token)
        {
            Asked.Add(string.Join(" ", items.Select(item => item.Item.Id)));
            if (Asked.Count == 1)
                throw new NotEnoughCurrencyException("soft");

            return Task.FromResult<IReadOnlyList<IItemRelation>>(
                [.. items.Select(item => new VYXManagedContentFactory().CreateItemRelation(item.Item, null, new InventoryRelation { Id = "own " + item.Item.Id }))]);
        }
    }
}
