namespace Vyx2.Quests;

/// <summary>The goals that the screen can show, in the order in which their rows are filled.</summary>
public sealed class DailyUiToQuestRelation : ConfigAsset
{
    public List<DailyQuestRelation> ContainerToQuestId { get; set; } = [];
}
