using Zephra.Analytics;
using Zephra.Assets;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Core;

/// <summary>
/// The framework's managers. Most are created on first use; the start-up sets the others. Features add their own in classes such
/// as <c>SocialRegistry</c>.
/// </summary>
/// <remarks>This class is in the core's namespace, because a namespace called "Managers" would hide the class.</remarks>
public static class Managers
{
    private static readonly StaticState<Slots> Current = new(() => new Slots());

    /// <summary>Raised by <see cref="Reset"/>, so that the managers of features can reset themselves too.</summary>
    public static event Action HasReset
    {
        add => Filled.HasReset += value;
        remove => Filled.HasReset -= value;
    }

    /// <summary>Whether the managers are ready for the first screens.</summary>
    public static bool Initialized => Filled.IsInitialized;

    public static AppManager AppManager => Get(ref Filled.App, static manager => manager.Initialize());

    public static ParticlesManager ParticlesManager => Get(ref Filled.Particles, static manager => manager.Initialize());

    public static ZephraSceneManager SceneManager => Get(ref Filled.Scenes, static manager => manager.Initialize());

    public static LocalizationManager LocalizationManager => Get(ref Filled.Localization, static manager => manager.Initialize());

    public static DeviceStateManager DeviceStateManager => Get(ref Filled.DeviceState, static manager => manager.Initialize());

    public static LocalStorageManager LocalStorageManager => Get(ref Filled.LocalStorage);

    /// <summary>Null until the start-up sets it; so are the next two.</summary>
    public static IAssetManager AssetManager
    {
        get => Filled.Assets!;
        set => Filled.Assets = value;
    }

    public static IAudioManager AudioManager
    {
        get => Filled.Audio!;
        set => Filled.Audio = value;
    }

    public static IGameStateManager GameStateManager
    {
        get => Filled.GameState!;
        set => Filled.GameState = value;
    }

    /// <summary>By default the framework's own manager. The game replaces it by one that also uses the framework's.</summary>
    public static IGlobalValuesManager GlobalValuesManager
    {
        get => Filled.GlobalValues ??= new ZephraGlobalValuesManager();
        set => Filled.GlobalValues = value;
    }

    public static StyleManager StyleManager => Get(ref Filled.Styles, static manager => manager.Initialize());

    public static PatchesManager PatchesManager => Get(ref Filled.Patches, static manager => manager.Initialize());

    public static UIManager UIManager => Get(ref Filled.UI);

    public static TweenManager TweenManager => Get(ref Filled.Tweens, static manager => manager.Initialize());

    public static ColorPaletteManager ColorPaletteManager => Get(ref Filled.ColorPalettes);

    public static ExternalAdsManager ExternalAdsManager => ExternalAdsManager.Instance;

    public static GraphQLManager GraphQLManager => Get(ref Filled.GraphQL);

    /// <summary>Null until <see cref="SetupInjections"/> is called; so are the next three.</summary>
    public static IAnalyticsPathManager AnalyticsPathManager => Filled.AnalyticsPaths!;

    public static IConfigController ConfigController => Filled.ConfigController!;

    public static IConfigProvider ConfigProvider => Filled.ConfigProvider!;

    public static IViewManager ViewManager => Filled.Views!;

    public static UriManager UriManager => Get(ref Filled.Uris, static manager => manager.Initialize());

    private static Slots Filled => Current.Value;

    /// <summary>Registers managers with the injector and takes others from it, so that both ways lead to the same objects.</summary>
    public static void SetupInjections(IInjector injector)
    {
        injector.Register<IAnalyticsPathManager, AnalyticsPathManager>();
        injector.Register<IViewManager, ViewManager>();
        Filled.AnalyticsPaths = injector.GetInstance<IAnalyticsPathManager>();
        Filled.ConfigController = injector.GetInstance<IConfigController>();
        Filled.ConfigProvider = injector.GetInstance<IConfigProvider>();
        Filled.Views = injector.GetInstance<IViewManager>();
        injector.Register<ILocalizationManager>(LocalizationManager);
    }

    /// <summary>Prepares the managers that the first screens need. The order matters: palettes load through the asset manager.</summary>
    public static void Initialize()
    {
        SceneManager.Initialize();
        UIManager.Initialize();

        // Initialised again, because it may have been used before there was a root canvas to watch.
        DeviceStateManager.Initialize();
        PatchesManager.Initialize();
        ColorPaletteManager.Initialize();
        ParticlesManager.Initialize();
        GraphQLManager.Initialize();
        Filled.IsInitialized = true;
    }

    /// <summary>Loads the settings of the UI again, in those managers that are already in use.</summary>
    public static void Refresh()
    {
        Filled.Styles?.RefreshData();
        Filled.Patches?.RefreshData();
        Filled.Tweens?.RefreshData();
        Filled.ColorPalettes?.RefreshData();
    }

    public static void Reset()
    {
        Filled.UI?.Dispose();
        Filled.UI = null;
        Filled.HasReset?.Invoke();
        Filled.Assets?.Reset();
        Filled.Audio?.Reset();
        Filled.IsInitialized = false;
    }

    /// <summary>Creates a manager on first use. It is stored before it is initialised, so that it can find itself meanwhile.</summary>
    private static T Get<T>(ref T? slot, Action<T>? initialize = null)
        where T : class, new()
    {
        if (slot is { } known)
            return known;

        var manager = slot = new T();
        initialize?.Invoke(manager);
        return manager;
    }

    private sealed class Slots
    {
        public AppManager? App;
        public ParticlesManager? Particles;
        public ZephraSceneManager? Scenes;
        public LocalizationManager? Localization;
        public DeviceStateManager? DeviceState;
        public LocalStorageManager? LocalStorage;
        public IAssetManager? Assets;
        public IAudioManager? Audio;
        public IGameStateManager? GameState;
        public IGlobalValuesManager? GlobalValues;
        public StyleManager? Styles;
        public PatchesManager? Patches;
        public UIManager? UI;
        public TweenManager? Tweens;
        public ColorPaletteManager? ColorPalettes;
        public GraphQLManager? GraphQL;
        public IAnalyticsPathManager? AnalyticsPaths;
        public IConfigController? ConfigController;
        public IConfigProvider? ConfigProvider;
        public IViewManager? Views;
        public UriManager? Uris;
        public Action? HasReset;
        public bool IsInitialized;
    }
}
