namespace Vyx2.Quests.Seasons;

/// <summary>The rewards on the season's track and the player's progress.</summary>
/// <param name="Quests">A quest for each reward, in the order of the parent quest.</param>
/// <param name="HighestQuestTarget">The amount needed for the last reward. At least 1.</param>
/// <param name="LowestQuestTarget">The amount needed for the first reward.</param>
/// <param name="TotalCurrencyCollected">The player's balance when the track was opened.</param>
public sealed record SeasonalCurrencyQuestData(List<IQuest> Quests, int HighestQuestTarget, int LowestQuestTarget, int TotalCurrencyCollected);
