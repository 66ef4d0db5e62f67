namespace Vyx2.Quests;

[Authored]
public sealed class SeasonPopupInfo
{
    /// <summary>Id of the popup. The day on which it was last shown is stored under this name.</summary>
    public string ConfigUniqueId { get; set; } = "";

    /// <summary>Whether the popup is shown when the player enters his first room.</summary>
    public bool ShowOnStart { get; set; }

    public EventInfoPopupSettings EventInfoPopupSettings { get; set; } = new();

    public QuestsStateConditionDefinition ShowConditions { get; set; } = new();

    public QuestsStateConditionDefinition HideConditions { get; set; } = new();

    /// <summary>The last day on which the popup is shown, as "yyyy-MM-dd". Empty for no limit.</summary>
    public string UntilDate { get; set; } = "";

    /// <summary>Whether the popup's last day is the end of the present season. Without a season it is not shown.</summary>
    public bool EndsWithSeason { get; set; }

    public bool ShowOnceADay { get; set; }
}
