using Vyx2.Core;
using Vyx2.Rewards;
using Zephra.Rewards;

namespace Vyx2.Rooms;

/// <summary>A gift in a chat room that players can collect.</summary>
[StoredName("IsometricRoom.Model.PickupModel")]
public sealed class PickupModel : PropModel
{
    public GiftPickupConfig.GiftPickupItem? GiftPickupItemData { get; set; }

    public Reward? PickUpRewardData { get; set; }
}
