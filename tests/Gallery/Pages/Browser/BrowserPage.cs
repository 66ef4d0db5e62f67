/*
 * Opens the friends browser view with a configuration built in code and players from
 * GalleryPlayers. Show registers the services, opens the template and then gives the view a view
 * model whose Context holds the categories. The framework has to be started before, as Show takes
 * the shared injector and opens a view through it.
 */
using Engine;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>A browser of players with categories, subcategories and a search.</summary>
internal static class BrowserPage
{
    public static async Task Show(string category)
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        // These registrations come before the view model is created, so that it can get its
        // controller and services from the injector.
        injector.Register<ITimeService, TimeService>();
        injector.Register<ICacheProvider, CacheProvider>();
        injector.Register<IBrowserService, BrowserService>();
        injector.Register<IBrowserController, BrowserController>();
        var view = await new ViewManager().OpenTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", "Front", default);
        view!.ViewModel = ViewModelFactory.Create<BrowserViewModelBase>().WithContext(new Context(category));
    }

    private sealed class Context(string category) : IBrowserContext
    {
        /// <summary>
        /// Built once with the context, so the config assets load at that moment and not on each
        /// access.
        /// </summary>
        public BrowserConfigBase Config { get; } = new()
        {
            ScrollPropertiesConfig = Load<BrowserScrollPropertiesConfig>("scrolling"),
            CategoryPropertiesConfig = Load<BrowserCategoryPropertiesConfig>("categories"),
            SubcategoryPropertiesConfig = Load<BrowserSubcategoryPropertiesConfig>("subcategories"),
            CategoryRendererCatalogName = "studio_tab",
            SubCategoryRendererCatalogName = "zep_browser_subcategory",
            Categories =
            [
                Category("Friends", "icon_friends", hasSearch: true, "Online", "Everyone", "Requests"),
                Category("World", "icon_map", hasSearch: false, "Everyone"),
                Category("Search", "icon_search", hasSearch: true),
            ],
        };

        /// <summary>
        /// Hands back what Show was called with; the categories that exist here are "Friends",
        /// "World" and "Search".
        /// </summary>
        public string SelectedCategory => category;

        public string SelectedSubcategory => "";

        public object? ProviderData => null;

        public string BrowserType => "gallery";

        private static T Load<T>(string name)
            where T : class => App.Resources.Load<T>("config/browser/browser_" + name);

        /// <summary>
        /// Each tab becomes a subcategory with the same provider. "World" has one tab and no
        /// search, so its single subcategory is hidden; "Search" has no tabs, which leaves its list
        /// empty and only the search to supply players. The provider is given by type name, and
        /// nameof keeps that name right when the class is renamed.
        /// </summary>
        private static BrowserCategoryConfig Category(string name, string icon, bool hasSearch, params string[] tabs) => new()
        {
            ContentType = name,
            LocalizationId = name,
            CategoryIcon = new SpriteReference(icon),
            ItemGridRendererCatalogName = "friends_browser_row",
            ItemGridRendererProperties = Load<BrowserItemRendererPropertiesConfig>("friends"),
            HideWithOneSubcategory = !hasSearch,
            AddSearchFeature = hasSearch,
            SearchConfig = new BrowserSearchConfig { DataProviderType = nameof(GalleryPlayers) },
            SubCategories = [.. tabs.Select(tab => new BrowserSubCategoryConfig { LocalizationId = tab, DataProviderType = nameof(GalleryPlayers) })],
        };
    }
}
