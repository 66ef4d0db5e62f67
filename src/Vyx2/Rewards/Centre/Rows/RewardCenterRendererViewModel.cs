using Vyx2.Creations;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>
/// A row of the reward centre: an item, a single grant, or all grants of a type. Call one of the WithContext methods once, before the
/// row is shown.
/// </summary>
public sealed class RewardCenterRendererViewModel : ViewModel
{
    private readonly CancellationTokenSource lifetime = new();

    public required ICommand<RewardCenterRendererViewModel> ClaimRewardCommand { get; init; }

    public CollectCategory CollectCategory { get; private set; }

    /// <summary>The reason for the reward. A single grant has the same as its group.</summary>
    public string? CollectType { get; private set; }

    /// <summary>The id of the item or the single grant; null if the row stands for all grants of a type.</summary>
    public string? Guid { get; private set; }

    public string? ChildGroupId { get; private set; }

    public string? SubType { get; private set; }

    public string? ContentId { get; private set; }

    public IItemCollect? ItemCollect { get; private set; }

    public int ChildCount { get; private set; }

    public int XpReward { get; private set; }

    public int SoftCurrencyReward { get; private set; }

    public int HardCurrencyReward { get; private set; }

    public ItemElementUI Look { get; private set; } = new();

    /// <summary>Null until it has been loaded, which may be after the row is shown.</summary>
    public Profile? SenderProfile { get; private set => SetField(ref field, value); }

    /// <summary>Null until it has been loaded, which may be after the row is shown.</summary>
    public CompetitionPrize? Prize { get; private set => SetField(ref field, value); }

    /// <summary>A claimed row stays claimed, whatever is assigned later.</summary>
    public CollectState ClaimState { get; set => SetField(ref field, field == CollectState.Claimed ? field : value); }

    public RewardCenterRendererViewModel WithContext(IProgressionCollect collect, ItemElementUI look)
    {
        CollectCategory = CollectCategory.Progressions;
        CollectType = collect.CollectType;
        ChildCount = collect.ChildCount;
        Look = look;
        XpReward = collect.XpReward;
        SoftCurrencyReward = collect.SoftCurrencyReward;
        HardCurrencyReward = collect.HardCurrencyReward;
        return this;
    }

    public RewardCenterRendererViewModel WithContext(IProgressionChildren child, ItemElementUI? look)
    {
        CollectCategory = CollectCategory.Progressions;
        CollectType = child.CollectType;
        ChildGroupId = child.GroupId;
        Guid = child.Guid;
        XpReward = child.XpReward;
        SoftCurrencyReward = child.SoftCurrencyReward;
        HardCurrencyReward = child.HardCurrencyReward;
        ContentId = child.ContentId;
        SubType = child.SubType;
        Look = look ?? Look;
        if (child.SenderId is { Length: > 0 } sender)
            SetSenderProfile(sender).Detach("The sender of a reward is not known");
        if (child.CollectType == CollectTypeConstants.CompetitionCollectKey)
            SetPrize(child).Detach("A prize does not say what it is for");
        return this;
    }

    public RewardCenterRendererViewModel WithContext(IItemCollect collect, ItemElementUI look)
    {
        CollectCategory = CollectCategory.Items;
        CollectType = collect.CollectType;
        Guid = collect.Guid;
        ItemCollect = collect;
        Look = look;
        return this;
    }

    public override void Dispose()
    {
        lifetime.Cancel();
        base.Dispose();
    }

    private async Task SetPrize(IProgressionChildren child) => Prize = await CompetitionPrize.Find(child, lifetime.Token);

    private async Task SetSenderProfile(string profileId) =>
        SenderProfile = await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, lifetime.Token);
}
