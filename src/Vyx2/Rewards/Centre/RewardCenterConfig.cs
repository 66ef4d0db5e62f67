namespace Vyx2.Rewards;

/// <summary>The look of each type of reward. Fame and currency of a type that is missing here are not listed, so they cannot be claimed.</summary>
public sealed class RewardCenterConfig : ConfigAsset
{
    public List<ItemElementUI> ItemElements { get; set; } = [];

    public ItemElementUI? ElementOf(string? collectType) => ItemElements.Find(element => element.Type == collectType);
}
