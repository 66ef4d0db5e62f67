namespace Vyx2.Quests;

/// <summary>The contents of a season's introduction. Texts and pictures without a key are hidden.</summary>
[Authored]
public sealed class EventInfoPopupSettings
{
    public string TemplateCatalogKey { get; set; } = "";

    public string TitleLocalizeKey { get; set; } = "";

    public string LeftTextLocalizeKey { get; set; } = "";

    /// <summary>Takes the place of the left text on the last day of the season.</summary>
    public string LastDayLocalizeKey { get; set; } = "";

    public string RightTextLocalizeKey { get; set; } = "";

    public string LeftImageCatalogKey { get; set; } = "";

    public string RightImageCatalogKey { get; set; } = "";

    public string AcceptButtonLocalizeKey { get; set; } = "";

    /// <summary>Localisation key of the text with the number of days that are left.</summary>
    public string TimerLocalizeKey { get; set; } = "";
}
