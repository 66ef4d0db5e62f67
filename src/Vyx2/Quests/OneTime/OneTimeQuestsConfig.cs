namespace Vyx2.Quests;

/// <summary>The quests that a player meets once, outside the tour.</summary>
public sealed class OneTimeQuestsConfig : ConfigAsset
{
    public List<string> QuestIds { get; set; } = [];

    public List<FirstPickupData> FirstPickupData { get; set; } = [];
}
