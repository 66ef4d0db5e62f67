namespace Vyx2.Quests.Seasons;

/// <summary>Settings for the season's reward track.</summary>
public sealed class SeasonalCurrencyEventConfig : ConfigAsset
{
    public static string Address => RunningSeason.KeyOf(nameof(SeasonalCurrencyEventConfig));

    /// <summary>Id of the quest whose parts are the rewards on the track.</summary>
    public string GiftQuestParentId { get; set; } = "";

    /// <summary>Name of the currency in the wallet that counts for the track.</summary>
    public string CurrencyName { get; set; } = "";
}
