namespace Vyx2.Quests;

[Authored]
public sealed class EventInfoPopupSettings
{
    public string TemplateCatalogKey { get; set; } = "";
}
