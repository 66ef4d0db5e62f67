/*
 * Carries the request to open the window from RewardCenterFeature to
 * OpenRewardCenterViewEventHandler, without data.
 */
namespace Vyx2.Rewards;

public sealed class OpenRewardCenterViewEvent : EventBase;
