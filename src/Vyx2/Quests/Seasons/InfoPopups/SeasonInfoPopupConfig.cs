namespace Vyx2.Quests;

/// <summary>The panels that introduce seasonal events, in their order.</summary>
public sealed class SeasonInfoPopupConfig : ConfigAsset
{
    public static string Address => RunningSeason.KeyOf("season_info_popup_config");

    public List<SeasonPopupInfo> PopupInfos { get; set; } = [];
}
