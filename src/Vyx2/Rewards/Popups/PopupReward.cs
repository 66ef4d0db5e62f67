using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>All that a <see cref="GenericRewardPopup"/> is opened with.</summary>
public sealed record PopupReward(ICollectsHandler? Handler, GenericRewardPopupType Type, object? Content, bool Claimable)
{
    /// <summary>What was won in a competition is a general reward too.</summary>
    public bool IsGeneral => Type is GenericRewardPopupType.general_reward or GenericRewardPopupType.competition_reward;

    /// <summary>Only points and currency are told apart, by the group of their first grant.</summary>
    public bool IsSameAs(PopupReward other) =>
        (IsGeneral ? other.IsGeneral : Type == GenericRewardPopupType.reward_daily && other.Type == Type) &&
        Content is IProgressionCollect { Children: [var first, ..] } &&
        other.Content is IProgressionCollect { Children: [var otherFirst, ..] } &&
        first.GroupId == otherFirst.GroupId;
}
