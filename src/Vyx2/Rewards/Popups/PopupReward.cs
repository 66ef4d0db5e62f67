using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>The data that a <see cref="GenericRewardPopup"/> shows.</summary>
public sealed record PopupReward(ICollectsHandler? Handler, GenericRewardPopupType Type, object? Content, bool Claimable)
{
    /// <summary>Whether this is a general reward. A prize of a competition counts as one too.</summary>
    public bool IsGeneral => Type is GenericRewardPopupType.general_reward or GenericRewardPopupType.competition_reward;

    /// <summary>
    /// Whether both stand for the same reward. This can only be told for badges, and for fame and currency by the group of the first grant;
    /// otherwise it is false.
    /// </summary>
    public bool IsSameAs(PopupReward other) => Type == GenericRewardPopupType.achievement ? this == other :
        (IsGeneral ? other.IsGeneral : Type == GenericRewardPopupType.reward_daily && other.Type == Type) &&
        Content is IProgressionCollect { Children: [var first, ..] } &&
        other.Content is IProgressionCollect { Children: [var otherFirst, ..] } &&
        first.GroupId == otherFirst.GroupId;
}
