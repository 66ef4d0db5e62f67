namespace Vyx2.Quests;

/// <summary>A currency that is explained when the player finds it for the first time.</summary>
[Authored]
public sealed class FirstPickupData
{
    /// <summary>A quest that is completed after the explanation, so that it is not shown again.</summary>
    public string CurrencyPickupQuestId { get; set; } = "";

    public string Currency { get; set; } = "";

    /// <summary>Id of the popup that explains the currency.</summary>
    public string SeasonInfoPopupConfigUniqueId { get; set; } = "";
}
