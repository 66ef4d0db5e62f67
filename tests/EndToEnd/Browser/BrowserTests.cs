/*
 * Drives the friends browser through its view, view model and services against the backend of a
 * signed-in player. The constructor prepares what both tests need: services in the injector, a
 * renewed token, the profiles of the login, 55 further players and the managers. Each test opens
 * the template, binds a view model to the Players context, searches for "Berta" and lets frames
 * pass until tiles appear. One test then scrolls and the other enlarges the screen, and both wait
 * for more than the first 50 results. Dispose finally asserts that the backend met no unexpected
 * failure.
 */
using EndToEnd.Net;
using Engine;
using Zephra.Assets;
using Zephra.Browser;
using Zephra.Core;
using Zephra.Friends;
using Zephra.Localisation;
using Zephra.Net;
using Zephra.Profiles;
using Zephra.Views;

namespace EndToEnd.Browser;

/// <summary>A player looks for others in a browser that gets its templates and its players from the local backend.</summary>
public sealed class BrowserTests : IDisposable
{
    /// <summary>
    /// Must exceed the 50 results that the tests expect first, so that a remainder of 5 is left for
    /// the view to ask for.
    /// </summary>
    private const int Others = 55;

    private readonly SignedInPlayer player = new("Anna");

    public BrowserTests()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        var events = new EventBus(injector);
        injector.Register<IEventBus>(events);
        injector.Register<ICacheProvider>(new CacheProvider(new TimeService()));
        injector.Register<IBrowserService, BrowserService>();
        injector.Register<IBrowserController, BrowserController>();
        // Uses the token and profile of the player from the field above, whose initialiser has run
        // before this body. Finish completes each request before the next one starts.
        Finish(Services.LoginService.RefreshToken(player.Session.Token!.RefreshToken, player.ProfileId).Send(default));
        Finish(new GetProfilesForLoginRequest(player.Session.Login!.Id, 100, 1, "GB").Send(default));
        // Two digits give Berta00 to Berta54, so one search for "Berta" finds all 55.
        player.Backend.Control.AddProfiles(player.ProfileId, Enumerable.Range(0, Others).Select(i => $"Berta{i:00}"));

        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        // The asset manager is in place and initialised before Managers.Initialize runs, and the
        // language is loaded only after that.
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, default));
        Managers.Initialize();
        Managers.LocalizationManager.LoadLanguage(LocalizationLanguage.DEFAULT_LANGUAGE);
    }

    public void Dispose()
    {
        // Runs after each test, so a failed request that the test itself did not notice still
        // makes it fail.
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
        Wait(() => Tiles(view).Count > 0);
        Assert.Equal(50, model.Data!.Count);

        // Position 0 is the end of the list; going there is what makes the view ask for the
        // remaining players.
        view.SceneObject.GetInChildren<Zephra.Lists.ItemRendererGridView>()!.ScrollRect.VerticalPosition = 0f;
        Wait(() => model.Data!.Count > 50);
        // The list has grown, so its end has moved. The frames give the tiles time to show the
        // last players before their texts are read.
        view.SceneObject.GetInChildren<Zephra.Lists.ItemRendererGridView>()!.ScrollRect.VerticalPosition = 0f;
        RunFrames(5);

        // Counts distinct profiles, so that one delivered twice cannot make up for a missing one.
        Assert.Equal(Others, model.Data!.Cast<Profile>().Distinct().Count());
        Assert.Contains(Tiles(view), tile => tile.SceneObject.GetAllInChildren<Engine.Text.TextGraphic>().Exists(text => text.Text == $"Berta{Others - 1}"));
        Assert.Empty(player.Log.Errors);
    }

    [Fact]
    public void A_window_that_becomes_large_enough_for_all_players_gets_them_all()
    {
        var model = ViewModelFactory.Create<BrowserViewModelBase>();
        var view = Finish(new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default))!;
        view.ViewModel = model.WithContext(new Players());
        model.SearchCommand.Execute("Berta");
        Wait(() => Tiles(view).Count > 0);
        // The count has to stay at 50 while frames pass; only then does the growth below come from
        // the resize.
        RunFrames(5);
        Assert.Equal(50, model.Data!.Count);

        // Nobody scrolls here, so the view itself has to notice that its tiles no longer fill the
        // window.
        App.Screen.Resize(App.Screen.Width, App.Screen.Height * 10);

        Wait(() => model.Data!.Count > 50);
    }

    private static List<FriendsBrowserItemRenderer> Tiles(Component view) => view.SceneObject.GetAllInChildren<FriendsBrowserItemRenderer>();

    private static void Wait(Func<bool> isOver) => Finish(App.Loop.Until(isOver));

    /// <summary>
    /// Offers a single category, whose search and only subcategory use the same data provider.
    /// </summary>
    private sealed class Players : IBrowserContext
    {
        public BrowserConfigBase Config { get; } = new()
        {
            CategoryRendererCatalogName = "zep_browser_category",
            SubCategoryRendererCatalogName = "zep_browser_subcategory",
            Categories =
            [
                new BrowserCategoryConfig
                {
                    ContentType = "players",
                    AddSearchFeature = true,
                    ItemGridRendererCatalogName = "zep_friendsbrowser_item",
                    ItemGridRendererProperties = App.Resources.Load<BrowserItemRendererPropertiesConfig>("config/browser/browser_players"),
                    SearchConfig = new BrowserSearchConfig { DataProviderType = nameof(FriendBrowserDataProviderSearch) },
                    SubCategories = [new BrowserSubCategoryConfig { DataProviderType = nameof(FriendBrowserDataProviderSearch) }],
                },
            ],
        };

        public string SelectedCategory => "";

        public string SelectedSubcategory => "";

        public object? ProviderData => null;

        public string BrowserType => "test";
    }
}
