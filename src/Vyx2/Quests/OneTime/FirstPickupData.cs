namespace Vyx2.Quests;

/// <summary>A currency that is explained when the player picks up the first of it.</summary>
[Authored]
public sealed class FirstPickupData
{
    /// <summary>Completed by then, so that it is explained once.</summary>
    public string CurrencyPickupQuestId { get; set; } = "";

    public string Currency { get; set; } = "";

    /// <summary>The panel that explains it.</summary>
    public string SeasonInfoPopupConfigUniqueId { get; set; } = "";
}
