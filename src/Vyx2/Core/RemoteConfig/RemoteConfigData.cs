/*
 * Offers remote settings in two ways. The static methods ask the service's current configuration
 * on each call, and answer with an empty text, false or 0 while there is none. The instance
 * properties hold a copy that changes only in SetData, which RemoteConfigLoader calls after a
 * fetch that ended with remote or cached values. The two can therefore differ: before a
 * configuration exists, ShowVipTab is true, but GetBoolValue returns false for its key.
 */
using Zephra.Net;

namespace Vyx2.Core;

/// <summary>Settings that the backend can change while the game runs, with their defaults. Static members always read the newest value.</summary>
public sealed class RemoteConfigData : DataModelBase
{
    public const string ChatroomDefaultRoomName = "chatroom_default_room";
    public const string ChatroomRoomVersionName = "chatroom_room_version";
    public const string WorldMapLoadableName = "world_map_loadable";
    public const string WorldMapConfigName = "world_map_config";
    public const string EffectUsedForAutographsName = "effect_used_for_autographs";
    public const string PickUpTypeName = "pickup_type";
    public const string CampaignEndConfigName = "campaign_end_date";
    public const string SeasonalLoadingName = "seasonal_loading_name";
    public const string SeasonalEventEndConfigName = "seasonal_event_end_date";
    public const string CompetitionJudgementDaysName = "competition_judging_days";
    public const string ShowSubscriptionsTabName = "show_subscriptions_tab";
    public const string ShowVipTabName = "show_vip_tab";
    public const string WalkingPetFeature = "walking_pet_feature";
    public const string EasterEggsName = "easter_eggs";

    /// <summary>
    /// Initial value of both end dates, so that they lie in the past until a configuration supplies
    /// others. It is a text, so readers have to parse it.
    /// </summary>
    private const string LongAgo = "70/01/01";

    public string DefaultRoom { get; private set; } = "basic_plaza";

    /// <summary>The version of the rooms. A saved position in a room is only valid in the version in which it was saved.</summary>
    public string RoomVersion { get; private set; } = "42";

    public string WorldMapLoadable { get; private set; } = "world_map_2";

    public string WorldMapConfig { get; private set; } = "world_map_basic_23";

    public string AutographEffect { get; private set; } = "default_autograph_effect";

    /// <summary>
    /// Empty until a configuration names a type. After that the backend cannot clear it with an
    /// empty text, because SetData ignores those.
    /// </summary>
    public string PickUpType { get; private set; } = "";

    public string CampaignEndDate { get; private set; } = LongAgo;

    /// <summary>The beginning of the file names of the splash screen's pictures.</summary>
    public string SeasonalLoadingImage { get; private set; } = "img_loadingscreen";

    public string SeasonalEventEndDate { get; private set; } = LongAgo;

    /// <summary>Number of days between the end of a competition and the announcement of its winners.</summary>
    public int CompetitionJudgingDays { get; private set; } = 7;

    public bool ShowSubscriptionsTab { get; private set; }

    public bool ShowVipTab { get; private set; } = true;

    public bool WalkingPetFeatureToggle { get; private set; } = true;

    public bool EasterEggs { get; private set; }

    /// <summary>
    /// Read anew for each lookup rather than stored, so that a replaced configuration takes effect
    /// at once. It can be null, which the lookups below have to allow for.
    /// </summary>
    private static RuntimeConfig? Now => RemoteConfigService.Instance.AppConfig;

    /// <summary>
    /// Comparing with true turns the null of an absent configuration into false.
    /// </summary>
    public static bool HasKey(string key) => Now?.HasKey(key) == true;

    public static string GetStringValue(string key) => Now?.GetString(key) ?? "";

    public static bool GetBoolValue(string key) => Now?.GetBool(key) == true;

    public static int GetIntValue(string key) => Now?.GetInt(key) ?? 0;

    /// <summary>
    /// Tells an unknown key (null, returns false) from a known one with an empty text (empty,
    /// returns true), which GetStringValue cannot do. The overloads differ only in the type of the
    /// out parameter, so callers must write that type instead of var.
    /// </summary>
    public static bool TryGetValue(string key, out string? value)
    {
        var isKnown = HasKey(key);
        value = isKnown ? GetStringValue(key) : null;
        return isKnown;
    }

    /// <summary>
    /// Returns whether the key exists, not whether the switch is on: a switch that is present but
    /// off sets the value to false and returns true.
    /// </summary>
    public static bool TryGetValue(string key, out bool value)
    {
        value = GetBoolValue(key);
        return HasKey(key);
    }

    /// <summary>
    /// The result separates a stored 0, which returns true, from an absent key or configuration,
    /// which returns false.
    /// </summary>
    public static bool TryGetValue(string key, out int value)
    {
        value = GetIntValue(key);
        return HasKey(key);
    }

    /// <summary>Takes over all values. A missing or empty text keeps the old one; a missing number becomes 0, and a missing switch is off.</summary>
    public void SetData(RuntimeConfig configuration)
    {
        // Logs the text as received, which may be empty even though WorldMapConfig then keeps its
        // old value.
        Log.Info("RemoteConfigData: Setting data " + configuration.GetString(WorldMapConfigName));
        // The fallback is the current value, not the initial one. If one configuration changes
        // "basic_plaza" to another room and the next lacks the key, the other room stays.
        DefaultRoom = Text(ChatroomDefaultRoomName, DefaultRoom);
        RoomVersion = Text(ChatroomRoomVersionName, RoomVersion);
        WorldMapLoadable = Text(WorldMapLoadableName, WorldMapLoadable);
        WorldMapConfig = Text(WorldMapConfigName, WorldMapConfig);
        AutographEffect = Text(EffectUsedForAutographsName, AutographEffect);
        PickUpType = Text(PickUpTypeName, PickUpType);
        CampaignEndDate = Text(CampaignEndConfigName, CampaignEndDate);
        SeasonalLoadingImage = Text(SeasonalLoadingName, SeasonalLoadingImage);
        SeasonalEventEndDate = Text(SeasonalEventEndConfigName, SeasonalEventEndDate);
        // From here on there is no fallback. A configuration without these keys replaces the
        // initial 7 days by 0 and turns ShowVipTab from true to false.
        CompetitionJudgingDays = configuration.GetInt(CompetitionJudgementDaysName);
        ShowSubscriptionsTab = configuration.GetBool(ShowSubscriptionsTabName);
        ShowVipTab = configuration.GetBool(ShowVipTabName);
        WalkingPetFeatureToggle = configuration.GetBool(WalkingPetFeature);
        EasterEggs = configuration.GetBool(EasterEggsName);

        // The pattern rejects null as well as an empty text, so the text properties never become
        // null.
        string Text(string key, string current) => configuration.GetString(key) is { Length: > 0 } text ? text : current;
    }

    /// <summary>All values but <see cref="EasterEggs"/> by their names, for developer tools.</summary>
    public Dictionary<string, object> Cheat_GetAllData() => new()
    {
        [nameof(DefaultRoom)] = DefaultRoom,
        [nameof(RoomVersion)] = RoomVersion,
        [nameof(WorldMapLoadable)] = WorldMapLoadable,
        [nameof(WorldMapConfig)] = WorldMapConfig,
        [nameof(CampaignEndDate)] = CampaignEndDate,
        [nameof(SeasonalLoadingImage)] = SeasonalLoadingImage,
        [nameof(SeasonalEventEndDate)] = SeasonalEventEndDate,
        [nameof(CompetitionJudgingDays)] = CompetitionJudgingDays,
        [nameof(ShowSubscriptionsTab)] = ShowSubscriptionsTab,
        [nameof(ShowVipTab)] = ShowVipTab,
        [nameof(WalkingPetFeatureToggle)] = WalkingPetFeatureToggle,
        [nameof(AutographEffect)] = AutographEffect,
        [nameof(PickUpType)] = PickUpType,
    };
}
