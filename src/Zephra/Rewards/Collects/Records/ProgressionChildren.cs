/*
 * Carries one single grant of a group with its experience and currencies. Guid, GroupId and
 * CurrencyRewards do not go through SetField, so a screen is not told when they change.
 */
namespace Zephra.Rewards;

public sealed class ProgressionChildren : ObservableObject, IProgressionChildren
{
    public int XpReward { get; set => SetField(ref field, value); }

    public int HardCurrencyReward { get; set => SetField(ref field, value); }

    public int SoftCurrencyReward { get; set => SetField(ref field, value); }

    public string? SenderId { get; set => SetField(ref field, value); }

    public string? CollectType { get; set => SetField(ref field, value); }

    public string? ContentId { get; set => SetField(ref field, value); }

    public string? SubType { get; set => SetField(ref field, value); }

    public string? Guid { get; set; }

    public string? GroupId { get; set; }

    /// <summary>
    /// Starts empty rather than null, because ProgressionCollect.Subtract queries it directly.
    /// </summary>
    public List<CurrencyReward> CurrencyRewards { get; set; } = [];
}
