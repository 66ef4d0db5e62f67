using Zephra.Rewards;

namespace Vyx2.Quests;

/// <summary>What the service says of a quest that is the same for all players.</summary>
public sealed class QuestData
{
    private int currentLevel;
    private int calculatedXp;

    public string DefinitionId { get; set; } = "";

    /// <summary>One of <see cref="Quests.QuestType"/>.</summary>
    public string QuestType { get; set; } = "";

    public string ParentDefinitionId { get; set; } = "";

    /// <summary>The quest that must be finished first; empty for none.</summary>
    public string RequiredQuestId { get; set; } = "";

    public int Target { get; set; }

    public PointRewards[] CurrencyRewards { get; set; } = [];

    /// <summary>A number or a formula of the player's level.</summary>
    public string XpReward { get; set; } = "";

    public string[] ItemRewards { get; set; } = [];

    public QuestData[] Children { get; set; } = [];

    public bool HasReward => CurrencyRewards.Length > 0 || ItemRewards.Length > 0 || XpReward.Length > 0;

    /// <summary>What analytics call such a goal of the day.</summary>
    public string AnalyticsKind =>
        QuestsDatabase.RandomDailyQuestParentId == ParentDefinitionId || QuestsDatabase.RandomDailyQuestParentId == DefinitionId ? "random_goal" : "repeated_goal";

    /// <summary>Works the formula out once for each level that the player reaches.</summary>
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
