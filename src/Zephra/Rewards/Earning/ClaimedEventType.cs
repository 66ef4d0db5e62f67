/*
 * Tells listeners of ClaimedRewardEvent which kind of claim was made.
 */
namespace Zephra.Rewards;

public enum ClaimedEventType
{
    ItemCollect = 0,
    Progressions = 1,
    SingleProgression = 2,
}
