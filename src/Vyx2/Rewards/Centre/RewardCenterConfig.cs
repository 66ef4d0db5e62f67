namespace Vyx2.Rewards;

/// <summary>How the rewards of each type look. Points and currency of a type that is not named here can never be claimed.</summary>
public sealed class RewardCenterConfig : ConfigAsset
{
    public List<ItemElementUI> ItemElements { get; set; } = [];

    public ItemElementUI? ElementOf(string? collectType) => ItemElements.Find(element => element.Type == collectType);
}
