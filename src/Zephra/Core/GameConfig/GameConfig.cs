using System.Globalization;
using Engine.Audio;
using Newtonsoft.Json;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Core;

/// <summary>The settings that are shipped with a build of the game, in the file config/GameConfig.</summary>
public sealed class GameConfig : ConfigAsset
{
    private const string ResourcesPath = "config/GameConfig";
    private const int UnknownBuild = 9999999;

    private static readonly StaticState<GameConfig?> Current = new(() => null);

    /// <summary>The shipped configuration with the highest priority. Every build must have one; without one, this is null.</summary>
    public static GameConfig Instance
    {
        get => (Current.Value.OrNull() ?? (Current.Value = Select()))!;
        set => Current.Value = value;
    }

    public int ConfigPriority { get; set; }

    /// <summary>The scene that the program begins with.</summary>
    public string BootstrapSceneName { get; set; } = "";

    public string PreloaderSceneName { get; set; } = "";

    public string PreLoginSceneName { get; set; } = "";

    public string LoginSceneName { get; set; } = "";

    public string PostLoginSceneName { get; set; } = "";

    public string ErrorSceneName { get; set; } = "Error";

    [JsonProperty("environment")]
    public EnvironmentConfig EnvironmentConfig { get; init; } = new();

    public AssetManagerConfig? AssetManager { get; init; }

    public ScenesConfig Scenes { get; init; } = new();

    public ShopSettingsConfig ShopSettings { get; init; } = new();

    /// <summary>The names of the particle settings to load.</summary>
    public List<string> ParticlesConfigs { get; init; } = [];

    public LogConfig LogConfig { get; init; } = new();

    public List<string> DefaultColorPaletteIds { get; init; } = [];

    public AvatarConfiguration? AvatarConfiguration { get; init; }

    /// <summary>The beginning of the names of the game's own language files. "_" and the language follow it.</summary>
    public string? LocalizationGamePrefix { get; init; }

    public UIConfig UIConfig { get; init; } = new();

    public URLConfig URLConfig { get; init; } = new();

    public int NumRenderToTextureLayers { get; init; }

    public MixerGroup? AudioMixer { get; init; }

    public string? LoginCalendarDefinitionId { get; init; }

    public float ShowTopUpScreenAboveRemainingVipDays { get; init; } = 7f;

    /// <summary>The culture of guests who have not chosen a country.</summary>
    public string DefaultCulture { get; init; } = "en-US";

    public string DefaultCountryIcon { get; init; } = "flag_small_us_hd";

    /// <summary>Returns all shipped configurations: first the file at the usual path, then the files in a folder of the same name.</summary>
    public static List<GameConfig> GetAll()
    {
        var all = App.Resources.LoadAll<GameConfig>(ResourcesPath);
        if (App.Resources.Find<GameConfig>(ResourcesPath) is { } single)
            all.Insert(0, single);
        return all;
    }

    public static string GetBranchInfo() => App.Resources.Find<string>("branchinfo")?.TrimEnd() ?? "branchinfo not found";

    /// <summary>Returns the number of this build. A build without a number counts as newer than any other.</summary>
    public static int GetBuildNumber()
    {
        if (App.Resources.Find<string>("buildnumber") is not { } text)
            return UnknownBuild;

        return int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out var number) ? number : 0;
    }

    private static GameConfig? Select()
    {
        var selected = GetAll().MaxBy(config => config.ConfigPriority);
        if (selected is null)
            Report.Error("Could not load GameConfig");
        return selected;
    }
}
