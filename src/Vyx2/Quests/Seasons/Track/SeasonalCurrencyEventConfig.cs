namespace Vyx2.Quests.Seasons;

/// <summary>What the track of the season shows.</summary>
public sealed class SeasonalCurrencyEventConfig : ConfigAsset
{
    public static string Address => RunningSeason.KeyOf(nameof(SeasonalCurrencyEventConfig));

    /// <summary>The quest whose parts are the goals.</summary>
    public string GiftQuestParentId { get; set; } = "";

    /// <summary>The entry of the wallet that counts what was collected.</summary>
    public string CurrencyName { get; set; } = "";
}
