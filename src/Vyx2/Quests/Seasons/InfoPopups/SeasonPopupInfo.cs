namespace Vyx2.Quests;

[Authored]
public sealed class SeasonPopupInfo
{
    /// <summary>Also the key under which the day of its last showing is stored.</summary>
    public string ConfigUniqueId { get; set; } = "";

    /// <summary>Whether it greets players in their first room.</summary>
    public bool ShowOnStart { get; set; }

    public EventInfoPopupSettings EventInfoPopupSettings { get; set; } = new();

    public QuestsStateConditionDefinition ShowConditions { get; set; } = new();

    public QuestsStateConditionDefinition HideConditions { get; set; } = new();

    /// <summary>The last day as "yyyy-MM-dd"; empty for no end.</summary>
    public string UntilDate { get; set; } = "";

    /// <summary>Ends with the season that runs, and is left out while there is none.</summary>
    public bool EndsWithSeason { get; set; }

    public bool ShowOnceADay { get; set; }
}
