/*
 * Describes one waiting item in an ItemCollectsData page; ItemTemplateLookupId starts empty, not
 * null.
 */
namespace Zephra.Rewards;

public sealed class ItemCollectData
{
    public string? Guid { get; set; }

    public string ItemTemplateLookupId { get; set; } = "";

    public string? CollectType { get; set; }

    public string? SubType { get; set; }
}
