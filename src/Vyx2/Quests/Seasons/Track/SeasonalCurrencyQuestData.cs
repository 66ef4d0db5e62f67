namespace Vyx2.Quests.Seasons;

/// <summary>The goals of the season and how far the player has come.</summary>
/// <param name="Quests">In the order of the parent quest.</param>
/// <param name="HighestQuestTarget">At least 1.</param>
/// <param name="LowestQuestTarget">The target of the easiest goal.</param>
/// <param name="TotalCurrencyCollected">What the wallet said when the track opened.</param>
public sealed record SeasonalCurrencyQuestData(List<IQuest> Quests, int HighestQuestTarget, int LowestQuestTarget, int TotalCurrencyCollected);
