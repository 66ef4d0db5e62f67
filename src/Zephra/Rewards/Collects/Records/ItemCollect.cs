/*
 * Holds one waiting item for display; only ItemTemplateLookupId goes through SetField, so writes
 * to the other properties raise no change notice.
 */
namespace Zephra.Rewards;

public sealed class ItemCollect : ObservableObject, IItemCollect
{
    public string? ItemTemplateLookupId { get; set => SetField(ref field, value); }

    public string? CollectType { get; set; }

    public string? Guid { get; set; }

    public string? SubType { get; set; }

    public string? ItemSnapshot { get; set; }

    public IReadOnlyList<Color>? ItemColor { get; set; }
}
