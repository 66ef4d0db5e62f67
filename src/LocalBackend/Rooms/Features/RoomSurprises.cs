/*
 * Handles a triggered stand in two steps. Sell chooses a random item, takes the coins and adds the
 * item to the inventory, all with the same transaction; Hand then answers the player and shows the
 * item to the room. A Sale carries the outcome from one to the other.
 */
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Stands that sell a random thing to carry at a fixed price.</summary>
internal sealed class RoomSurprises(Backend backend, Catalogue catalogue, Inventory inventory) : IRoomFeature
{
    private readonly OpeningDays opening = new(backend);
    /// <summary>
    /// Without a "surprises" object in the seed file there are no stands, and each trigger is
    /// answered with NothingOnOffer.
    /// </summary>
    private readonly JObject stands = backend.Content.Json("seed/rooms.json", new JObject())["surprises"] as JObject ?? [];

    /// <summary>Why nothing was sold. Clients know these numbers, so they must not change.</summary>
    private enum Failure
    {
        None = 0,
        NothingOnOffer = 1,
        TooFewCoins = 2,
    }

    public void Map(RoomMessages messages) => messages.On(RoomMessage.TriggerItem, Sell, Hand);

    private Sale Sell(Transaction db, RoomCall call)
    {
        // The offers are looked up before any coins move, so an empty or closed stand takes no
        // payment.
        if (stands[call.Text("action")] is not JObject stand || !opening.Are((string?)stand["festival"]) || Offers(stand) is not { Length: > 0 } offers)
            return new Sale(Failure.NothingOnOffer);

        try
        {
            // The price is negated because it leaves the wallet: a stand with "soft": 30 gives an
            // amount of -30.
            var (change, cost) = (new Change(db), (Currency: "soft", Amount: -(long)stand["soft"]!));
            change.Notify(call.User.ProfileId, PresenceNews.BalanceChanged, Wallets.Change(db, call.User.ProfileId, cost));
            backend.Grants.EarnForSpending(change, call.User.ProfileId, cost);
            return new Sale(Failure.None, inventory.Add(db, call.User.ProfileId, offers[Random.Shared.Next(offers.Length)], [], call.Now), change);
        }
        catch (Refusal)
        {
            // The Change is left out here, so Hand sends none of its notices.
            return new Sale(Failure.TooFewCoins);
        }
    }

    /// <summary>
    /// The carriable tag is added to the stand's own, since RoomCarriables looks for things under
    /// that tag. A stand without tags offers all consumable carriables.
    /// </summary>
    private Item[] Offers(JObject stand) =>
        [.. catalogue.Items.Where(item => item.IsConsumable && (stand["tags"]?.Values<string>() ?? []).Append(RoomCarriables.Tag).All(item.IsCalled))];

    private void Hand(RoomCall call, Sale sale)
    {
        call.Answer(RoomMessage.TriggerItem, new JObject { ["success"] = sale.Failure == Failure.None, ["errorReason"] = (int)sale.Failure });
        if (sale is not { Thing: { } thing, Change: { } change })
            return;

        change.Tell(backend);
        call.TellAll(RoomMessage.NewItem, new JObject { ["item"] = RoomCarriables.Describe(thing) });
    }

    /// <summary>
    /// Thing and Change are set only when Failure is None.
    /// </summary>
    private sealed record Sale(Failure Failure, InventoryEntry? Thing = null, Change? Change = null);
}
