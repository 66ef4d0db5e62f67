using Zephra.Rewards;

namespace Vyx2.Quests;

/// <summary>The definition of a quest on the server, which is the same for all players.</summary>
public sealed class QuestData
{
    private int currentLevel;
    private int calculatedXp;

    public string DefinitionId { get; set; } = "";

    /// <summary>The kind of quest. One of the constants in <see cref="Quests.QuestType"/>.</summary>
    public string QuestType { get; set; } = "";

    public string ParentDefinitionId { get; set; } = "";

    /// <summary>Id of a quest that must be finished first. Empty for none.</summary>
    public string RequiredQuestId { get; set; } = "";

    public int Target { get; set; }

    public PointRewards[] CurrencyRewards { get; set; } = [];

    /// <summary>The reward in fame: a number, or a formula that depends on the player's level.</summary>
    public string XpReward { get; set; } = "";

    public string[] ItemRewards { get; set; } = [];

    public QuestData[] Children { get; set; } = [];

    public bool HasReward => CurrencyRewards.Length > 0 || ItemRewards.Length > 0 || XpReward.Length > 0;

    /// <summary>The name for this kind of daily goal in analytics.</summary>
    public string AnalyticsKind =>
        QuestsDatabase.RandomDailyQuestParentId == ParentDefinitionId || QuestsDatabase.RandomDailyQuestParentId == DefinitionId ? "random_goal" : "repeated_goal";

    /// <summary>Calculates the reward in fame. The formula is evaluated again only when the player's level has changed.</summary>
    public int CalculateXpReward()
    {
        var level = DataModels.Get<Experience>().ExperienceData?.Level ?? 0;
        if (XpReward.Length == 0 || level == currentLevel)
            return XpReward.Length == 0 ? 0 : calculatedXp;

        (currentLevel, calculatedXp) = (level, Math.Max(0, FormulaUtility.GetXpFromFormula(XpReward)));
        return calculatedXp;
    }

    public int GetCurrencyReward(string currencyType) => CurrencyRewards.Where(reward => reward.Type == currencyType).Sum(reward => reward.Amount);
}
