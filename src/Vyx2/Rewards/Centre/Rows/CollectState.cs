/*
 * Tracks a row's claim; the row model never leaves Claimed.
 */
namespace Vyx2.Rewards;

public enum CollectState
{
    Claimable = 0,
    Claiming = 1,
    Claimed = 2,
}
