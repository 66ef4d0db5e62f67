namespace Vyx2.Quests;

/// <summary>The daily goals that the popup can show, in the order in which their rows are filled.</summary>
public sealed class DailyUiToQuestRelation : ConfigAsset
{
    public List<DailyQuestRelation> ContainerToQuestId { get; set; } = [];
}
