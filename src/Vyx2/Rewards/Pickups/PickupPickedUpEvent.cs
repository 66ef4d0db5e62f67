using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>The player has begun to open a gift in a room.</summary>
public sealed class PickupPickedUpEvent(Reward reward) : EventBase
{
    public Reward Reward { get; } = reward;
}
