/*
 * Drives the friends browser from its template to its tiles, with a signed-in player and a local
 * backend. The constructor registers the browser's services, adds the players to be found and
 * starts the managers. Each test then opens the view, gives it a view model whose context is a
 * Players object, and lets Wait run the loop until data or tiles have arrived. Scroll positions
 * run from 1 at the top to 0 at the end. Dispose also fails a test whose backend met an unexpected
 * failure.
 */
using EndToEnd.Net;
using Engine;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace EndToEnd.UI;

/// <summary>A player looks for others in a browser that gets its templates and its players from the local backend.</summary>
public sealed class BrowserTests : IDisposable
{
    /// <summary>
    /// Must exceed the 50 players that the first load brings, so that a second load is needed. The
    /// names run from Berta00 to Berta54.
    /// </summary>
    private const int Others = 55;

    private readonly SignedInPlayer player = new("Anna");

    public BrowserTests()
    {
        // The field initializer of player has run before this body, so its session and backend can
        // be used here.
        var injector = ServiceLocator.GetInstance<IInjector>();
        var events = new EventBus(injector);
        injector.Register<IEventBus>(events);
        injector.Register<ICacheProvider>(new CacheProvider(new TimeService()));
        injector.Register<IBrowserService, BrowserService>();
        injector.Register<IBrowserController, BrowserController>();
        Finish(Services.LoginService.RefreshToken(player.Session.Token!.RefreshToken, player.ProfileId).TrySend(default));
        Finish(new GetProfilesForLoginRequest(player.Session.Login!.Id, 100, 1, "GB").TrySend(default));
        player.Backend.Control.AddProfiles(player.ProfileId, Enumerable.Range(0, Others).Select(i => $"Berta{i:00}"));

        Controllers.RegisterWithType(typeof(ExperienceController), new ExperienceController());
        Controllers.RegisterWithType(typeof(MembershipController), new MembershipController());
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        // Keep this order: the asset manager is in place before Managers.Initialize, and the
        // language is loaded through a manager that is read only after that.
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, default));
        Managers.Initialize();
        Managers.LocalizationManager.LoadLanguage(LocalizationLanguage.DEFAULT_LANGUAGE);
    }

    public void Dispose()
    {
        // xUnit calls this after each test, so the check covers them all. It comes first because
        // the backend is reached through player.
        Assert.Empty(player.Backend.Control.UnexpectedFailures);
        player.Dispose();
    }

    [Fact]
    public void A_search_can_be_followed_to_its_last_player()
    {
        var model = ViewModelFactory.Create<BrowserViewModelBase>();
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        view.ViewModel = model.WithContext(new Players());
        model.SearchCommand.Execute("Berta");
        // The command returns before the answer is shown, so the loop has to run until the first
        // tiles exist.
        Wait(() => Tiles(view).Count > 0);
        Assert.Equal(50, model.Data!.Count);

        // Going to the end of the list is what asks for the players after the first 50.
        view.SceneObject.GetInChildren<Zephra.UI.ItemRendererGridView>()!.ScrollRect.VerticalPosition = 0f;
        Wait(() => model.Data!.Count > 50);
        // The list has grown, so the old place is no longer its end. Scrolling again and running
        // some frames brings the last tiles into being.
        view.SceneObject.GetInChildren<Zephra.UI.ItemRendererGridView>()!.ScrollRect.VerticalPosition = 0f;
        RunFrames(5);

        // Counting distinct profiles keeps a player who came twice from standing in for a missing
        // one: 50 and 5 make 55.
        Assert.Equal(Others, model.Data!.Cast<Profile>().Distinct().Count());
        Assert.Contains(Tiles(view), tile => tile.SceneObject.GetAllInChildren<Engine.Text.TextGraphic>().Exists(text => text.Text == $"Berta{Others - 1}"));
        Assert.Empty(player.Log.Errors);
    }

    [Fact]
    public void The_field_for_a_search_follows_the_width_of_the_window()
    {
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        view.ViewModel = ViewModelFactory.Create<BrowserViewModelBase>().WithContext(new Players());
        RunFrames(1);
        view.SceneObject.GetInChildren<BrowserSearchComponent>()!.Setup(paddingHorizontal: 0f, withSubcategories: false);
        var field = view.SceneObject.GetInChildren<Engine.UI.InputField>()!.RectTransform;
        RunFrames(5);
        // The difference between the two widths is the margin that must survive the resize. If the
        // view were 1000 wide and the field 900, a view of 540 would need a field of 440.
        var (wide, room) = (field.Width, view.RectTransform.Width);

        App.Screen.Resize(540, 960);
        RunFrames(5);

        // Without a real change of the view's width the next check would hold for a field that
        // never moves.
        Assert.NotEqual(room, view.RectTransform.Width);
        Assert.Equal(room - wide, view.RectTransform.Width - field.Width, 0.1f);
    }

    [Fact]
    public void A_window_that_becomes_large_enough_for_all_players_gets_them_all()
    {
        var model = ViewModelFactory.Create<BrowserViewModelBase>();
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        view.ViewModel = model.WithContext(new Players());
        model.SearchCommand.Execute("Berta");
        Wait(() => Tiles(view).Count > 0);
        RunFrames(5);
        Assert.Equal(50, model.Data!.Count);

        // Nothing scrolls here, so the second load has to come from the greater height alone.
        App.Screen.Resize(App.Screen.Width, App.Screen.Height * 10);

        // This wait is the check itself: the test gets past it only when more than the first 50
        // have come.
        Wait(() => model.Data!.Count > 50);
    }

    [Fact]
    public void Every_tab_begins_at_its_top_and_the_field_searches_for_whoever_uses_the_view()
    {
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        var grid = view.SceneObject.GetInChildren<Zephra.UI.ItemRendererGridView>()!;
        var field = view.SceneObject.GetInChildren<Engine.UI.InputField>(includeInactive: true)!;
        // The name reaches the data provider as ProviderData, so the list fills without a search
        // command.
        view.ViewModel = ViewModelFactory.Create<BrowserViewModelBase>().WithContext(new Players("Berta"));
        // Both tabs must exist before the loop below picks them by index.
        Wait(() => Tiles(view).Count > 6 && view.SceneObject.GetAllInChildren<BrowserCategoryItemRenderer>().Count == 2);

        // The second time the list is there already.
        foreach (var tab in (int[])[1, 0])
        {
            // The list has to leave its top first, or the check after the click would prove
            // nothing.
            grid.ScrollRect.VerticalPosition = 0.3f;
            RunFrames(5);
            Assert.NotEqual(0, grid.FirstRendererIndex);
            view.SceneObject.GetAllInChildren<BrowserCategoryItemRenderer>()[tab].SceneObject.GetInChildren<Engine.UI.Button>()!.Clicked.Invoke();
            Wait(() => Tiles(view).Count > 6);
            Assert.Equal((0, 1f), (grid.FirstRendererIndex, grid.ScrollRect.VerticalPosition));
        }

        // Berta5 fits Berta50 to Berta54, which makes five; Berta05 does not fit.
        field.Submitted.Invoke("Berta5");
        Wait(() => view.ViewModel.Data?.Count == 5);
        // The same view gets another view model, and the field must now search for that one.
        // Berta4 fits Berta40 to Berta49, and ten differs from the five before, so an old result
        // cannot pass for the new.
        view.ViewModel = ViewModelFactory.Create<BrowserViewModelBase>().WithContext(new Players("Berta"));
        field.Submitted.Invoke("Berta4");
        Wait(() => view.ViewModel.Data?.Count == 10);
    }

    [Fact]
    public void A_long_list_of_friends_stays_where_it_is_when_one_of_them_comes_online()
    {
        foreach (var i in Enumerable.Range(0, Others))
            player.Backend.Control.Befriend(player.ProfileId, player.Backend.Control.AddLookalike(player.ProfileId, $"Carla{i:00}"));
        // The friendships were made in the backend, so the manager has to fetch them before the
        // view lists them.
        Finish(Managers.RelationshipManager.UpdateRelationships(default));
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        var model = ViewModelFactory.Create<FriendsBrowserViewModel>();
        view.ViewModel = model.WithContext(new Players(provider: nameof(FriendBrowserDataProviderMyFriends)));
        var grid = view.SceneObject.GetInChildren<Zephra.UI.ItemRendererGridView>()!;
        Wait(() => Tiles(view).Count > 0);
        // The first scroll loads the remaining friends; the second, below, goes to the end of the
        // full list.
        grid.ScrollRect.VerticalPosition = 0f;
        Wait(() => model.Data!.Count == Others);
        grid.ScrollRect.VerticalPosition = 0f;
        RunFrames(5);
        // The old Data object is kept so that the wait after the event can tell when the model has
        // put another in its place. Index and position are kept together, since both must stay.
        var (before, place) = (model.Data, (grid.FirstRendererIndex, grid.ScrollRect.VerticalPosition));

        ServiceLocator.GetInstance<IEventBus>().Publish(new ProfileEvent(ProfileEventType.ONLINE_STATUS_CHANGED));
        Wait(() => model.Data != before);
        RunFrames(5);
        Assert.Equal(Others, model.Data!.Count);
        Assert.Equal(place, (grid.FirstRendererIndex, grid.ScrollRect.VerticalPosition));
    }

    private static List<FriendsBrowserItemRenderer> Tiles(Component view) => view.SceneObject.GetAllInChildren<FriendsBrowserItemRenderer>();

    private static void Wait(Func<bool> isOver) => Finish(App.Loop.Until(isOver));

    /// <summary>
    /// The context tells the browser what to show. Without a name, ProviderData is null and the
    /// tests search by themselves; without a provider, the tabs use the search provider.
    /// </summary>
    private sealed class Players(string? name = null, string provider = nameof(FriendBrowserDataProviderSearch)) : IBrowserContext
    {
        public BrowserConfigBase Config { get; } = new()
        {
            CategoryRendererCatalogName = "studio_tab",
            SubCategoryRendererCatalogName = "zep_browser_subcategory",
            Categories = [Category("players", provider), Category("others", provider)],
        };

        public string SelectedCategory => "";

        public string SelectedSubcategory => "";

        public object? ProviderData => name;

        public string BrowserType => "test";

        /// <summary>
        /// The provider passed in serves the tab's own list only. The search field goes to
        /// FriendBrowserDataProviderSearch whichever one that is.
        /// </summary>
        private static BrowserCategoryConfig Category(string type, string provider) => new()
        {
            ContentType = type,
            AddSearchFeature = true,
            ItemGridRendererCatalogName = "friends_browser_row",
            ItemGridRendererProperties = App.Resources.Load<BrowserItemRendererPropertiesConfig>("config/browser/browser_friends"),
            SearchConfig = new BrowserSearchConfig { DataProviderType = nameof(FriendBrowserDataProviderSearch) },
            SubCategories = [new BrowserSubCategoryConfig { DataProviderType = provider }],
        };
    }
}
