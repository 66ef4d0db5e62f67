namespace Zephra.Shops;

/// <summary>Everything that the buyer of a package gets, including bonuses.</summary>
public sealed class Contents
{
    public string? Id { get; set; }

    public string? Name { get; set; }

    public string? Type { get; set; }

    public List<ItemReward> Rewards { get; set; } = [];

    public int SoftCurrency { get; set; }

    public int HardCurrency { get; set; }

    public int VipDays { get; set; }
}
