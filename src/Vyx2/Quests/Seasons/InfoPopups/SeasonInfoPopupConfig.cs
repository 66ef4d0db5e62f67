namespace Vyx2.Quests;

/// <summary>The popups that introduce seasonal events, in the order in which they are shown.</summary>
public sealed class SeasonInfoPopupConfig : ConfigAsset
{
    public static string Address => RunningSeason.KeyOf("season_info_popup_config");

    public List<SeasonPopupInfo> PopupInfos { get; set; } = [];
}
