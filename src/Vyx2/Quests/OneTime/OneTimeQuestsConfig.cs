namespace Vyx2.Quests;

/// <summary>Quests that each player does once and that do not belong to the guided tour.</summary>
public sealed class OneTimeQuestsConfig : ConfigAsset
{
    public List<string> QuestIds { get; set; } = [];

    public List<FirstPickupData> FirstPickupData { get; set; } = [];
}
