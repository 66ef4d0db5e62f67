/*
 * Registers the services that screens and avatars ask for in the shared injector and fills the
 * static Managers. There are three ways in: LoadSettings for the ids of screens alone,
 * StartForAvatars for a smaller set with assets that the caller brings, and Start for all of it.
 * Start calls LoadSettings itself.
 */
using Engine;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Gallery.Offline;

/// <summary>Makes the framework ready for showing screens, without a backend and without a player.</summary>
internal static class OfflineFramework
{
    /// <summary>What the screens speak.</summary>
    public static string Language { get; set; } = LocalizationLanguage.DEFAULT_LANGUAGE;

    /// <summary>Makes the ids of screens known.</summary>
    public static void LoadSettings()
    {
        ReportToConsole();
        UIInitializationSetup.Initialize();
    }

    /// <summary>Suffices for avatars that stand in a room.</summary>
    public static void StartForAvatars(IAssetManager assets)
    {
        // Comes first, so that the later steps already find a logger in the injector.
        ReportToConsole();
        // The values are thrown away; only the reading counts.
        _ = (StyleFonts.Text, StyleFonts.Title);
        SetFlags();
        OfflinePayments.Install(ServiceLocator.GetInstance<IInjector>());
        Managers.AssetManager = assets;
    }

    public static void Start()
    {
        LoadSettings();
        ServiceLocator.GetInstance<IInjector>().Register<IDeviceInfo, DeviceInfo>();
        SetFlags();
        ServiceLocator.GetInstance<IInjector>().Register<IEventBus>(new EventBus());
        OfflinePayments.Install(ServiceLocator.GetInstance<IInjector>());
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        // Set before Managers.Initialize, so that the managers find their assets from the start.
        Managers.AssetManager = new ContentFolderAssets();
        Managers.Initialize();
        Managers.ShopConfigManager.Initialize();
        // Reads Language only here, so a caller that wants another one must set it before Start.
        Managers.LocalizationManager.LoadLanguage(Language);
        ServiceLocator.GetInstance<IInjector>().Register<ILocalizationManager>(Managers.LocalizationManager);
        foreach (var sheet in App.Resources.Load<SpriteAssetMapping>("config/emoji_mapping_hd").Assets)
            App.Fonts.Emojis.Add(sheet);
    }

    private static void ReportToConsole() => ServiceLocator.GetInstance<IInjector>().Register<ILogIt>(new ConsoleReports());

    private static void SetFlags()
    {
        var flags = new ConfigRepository();
        flags.Set("animation_v2_flag", true);
        ServiceLocator.GetInstance<IInjector>().Register<IConfigProvider>(new ConfigProvider(flags));
    }
}
