namespace Vyx2.Quests;

/// <summary>The panels that introduce seasonal events, in their order.</summary>
public sealed class SeasonInfoPopupConfig : ConfigAsset
{
    public List<SeasonPopupInfo> PopupInfos { get; set; } = [];
}
