using Engine;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;

namespace Plays;

public sealed partial class Player
{
    /// <summary>The ids of the gifts that lie in his room, the golden one last.</summary>
    public int[] Gifts => Ask(() => App.Scenes.FindAll<GiftPickupInChatroomBehaviour>().Select(gift => gift.Get<RoomProp>()!.Id).Order().ToArray());

    public Player SeesGifts(int count) =>
        Finds(() => PickupManager.Instance.IsInitialized && App.Scenes.FindAll<GiftPickupInChatroomBehaviour>().Count == count, $"{count} gifts");

    /// <summary>As a click does, but wherever chance has put the gift, and whoever stands before it.</summary>
    public Player GoesFor(int gift) => Finds(() => RoomViewer.Instance!.GetRoomObjectById(gift) is { IsUsable: true } prop && RoomViewer.Instance.TryInteractWithRoomObject(prop));

    public Player Owns(long coins, long fame, long diamonds = 10) => Finds(
        () => DataModels.Get<Wallet>() is var wallet && (wallet.GetAmount("soft"), wallet.GetAmount("hard")) == (coins, diamonds)
            && DataModels.Get<Experience>().ExperienceData?.Xp == fame,
        $"{coins} coins, {fame} fame and {diamonds} diamonds");

    /// <summary>By the inventory that the game keeps, from which the wardrobe is filled.</summary>
    public bool Has(string itemId) => WaitsFor(Ask(async () =>
        (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(ServiceHelper.CurrentProfileId!, null, null, default)).Any(owned => owned.Item.Id == itemId)));

    /// <summary>Watches from before the deed, since a slow machine could miss the flight.</summary>
    public Player SeesFlying(string what, Action deed)
    {
        var flight = Ask(() => new[] { App.Loop.Until(() => App.Scenes.FindAll<RewardFlight>().Exists(flying => flying.Name.StartsWith(what, StringComparison.Ordinal))) })[0];
        deed();
        return Until(() => flight.IsCompletedSuccessfully ? null : $"No {what} was seen.");
    }
}
