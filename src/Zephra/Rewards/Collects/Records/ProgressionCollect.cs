namespace Zephra.Rewards;

public sealed class ProgressionCollect : ObservableObject, IProgressionCollect
{
    public int XpReward { get; set => SetField(ref field, value); }

    public int HardCurrencyReward { get; set => SetField(ref field, value); }

    public int SoftCurrencyReward { get; set => SetField(ref field, value); }

    public List<IProgressionChildren> Children { get; set => SetField(ref field, value); } = [];

    public int ChildCount { get; set => SetField(ref field, value); }

    public string? CollectType { get; set => SetField(ref field, value); }

    /// <summary>The value that asks for the next page of grants; empty after the last page.</summary>
    public string? ChildrenPaginationToken { get; set; }

    public string? ChildGroupId { get; set; }

    /// <summary>The sums of all currencies, including the soft and the hard one.</summary>
    public List<CurrencyReward> BaseCurrencyRewards { get; set; } = [];

    /// <summary>Subtracts a claimed grant from the sums and the number of grants.</summary>
    internal void Subtract(IProgressionChildren claimed)
    {
        ChildCount--;
        XpReward -= claimed.XpReward;
        SoftCurrencyReward -= claimed.SoftCurrencyReward;
        HardCurrencyReward -= claimed.HardCurrencyReward;
        foreach (var sum in BaseCurrencyRewards)
            sum.Amount -= claimed.CurrencyRewards.Where(part => part.Type == sum.Type).Sum(static part => part.Amount);
    }
}
