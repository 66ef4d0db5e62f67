/*
 * Serves the gift operations over GraphQL: the daily limit, waiting gifts, the history, giving and
 * opening. Give runs its checks, takes one item from the giver and stores a row in gifts with a
 * copy of the item's data; Unwrap later makes a new inventory entry from that row. InventoryId
 * carries the state, as it is null until the gift is opened. Refusals under the gift rules come
 * back as a normal answer with success false, while malformed requests and foreign profile ids
 * throw a Refusal. Both operations can be repeated without moving an item twice.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Handles gifts. A gift leaves the giver's inventory at once, and enters the receiver's inventory when it is opened.</summary>
internal sealed class EdgeGifts(Backend backend, Catalogue catalogue, Inventory inventory, GiftLimits limits, GiftRules rules) : IService
{
    private const int LargestPage = 50;
    /// <summary>
    /// A longer id is treated as if none was sent, so a repeated sending is then not recognised.
    /// </summary>
    private const int LongestSendingId = 64;
    /// <summary>
    /// Longer data is left out, and the gift is still given.
    /// </summary>
    private const int LongestData = 1_000;

    /// <summary>
    /// Lets Page serve waiting, received and given gifts alike. The number before is where the page
    /// starts, and count is the most rows to return.
    /// </summary>
    private delegate List<StoredGift> Selection(Transaction db, string profileId, long before, int count);

    public string Id => "edgegifts";

    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("GetGiftLimit", Access.Player, call => new JObject { ["giftLimit"] = limits.Of(call.Http.Db, Sender(call, "profileId"), backend.Clock.Now) })
        .Add("CheckGifts", Access.Player, call => new JObject { ["gifts"] = Page(call, StoredGift.WaitingFor, Wrapped) })
        .Add("GetGiftHistory", Access.Player, call => new JObject { ["giftHistory"] = Page(call, Direction(call), Whole) })
        .Add("GiveGifts", Access.Player, call => new JObject { ["giveGift"] = Give(call) })
        .Add("OpenGift", Access.Player, call => new JObject { ["openGift"] = Open(call) }));

    /// <summary>
    /// Returns the profile id in the named variable, but only if it belongs to the signed-in
    /// player. It is used for receivers too, so players can page through and open only their own
    /// gifts.
    /// </summary>
    private static string Sender(GraphQlCall call, string variable) =>
        call.Text(variable) == call.Http.Player.ProfileId ? call.Http.Player.ProfileId : throw new Refusal(403, "notYourProfile");

    private static Selection Direction(GraphQlCall call) => call.Text("direction") switch
    {
        "Receiving" => StoredGift.To,
        "Giving" => StoredGift.From,
        _ => throw Refusal.BadRequest("unknownDirection"),
    };

    private static JObject Page(GraphQlCall call, Selection select, Func<Call, StoredGift, JObject> write)
    {
        // Without a cursor the page starts at the highest possible number, which leaves out
        // nothing. A page size of 0 becomes 1, and 200 becomes 50.
        var (size, before) = (Math.Clamp(call.Number("pageSize"), 1, LargestPage), long.MaxValue);
        if (call.TextOrNull("cursor") is { Length: > 0 } cursor && !long.TryParse(cursor, CultureInfo.InvariantCulture, out before))
            throw Refusal.BadRequest("invalidCursor");

        // One gift more than the page holds is read, to learn whether another page follows. With
        // size 20, a 21st gift makes the number of the 20th the cursor; with 20 or fewer the
        // cursor is null.
        var gifts = select(call.Http.Db, Sender(call, "profileId"), before, size + 1);
        return new JObject
        {
            ["cursor"] = gifts.Count > size ? gifts[size - 1].Number.ToString(CultureInfo.InvariantCulture) : null,
            ["gifts"] = new JArray(gifts.Take(size).Select(gift => write(call.Http, gift))),
        };
    }

    private static JObject Refused(string error, JObject? limit = null) => new() { ["success"] = false, ["error"] = error, ["giftLimit"] = limit };

    /// <summary>
    /// Gives one item away. The checks run in a fixed order, the first objection is the one
    /// reported, and nothing leaves the inventory until all have passed.
    /// </summary>
    private JObject Give(GraphQlCall call)
    {
        var (db, giver, receiver, now) = (call.Http.Db, Sender(call, "giverProfileId"), call.Text("receiverProfileId"), backend.Clock.Now);
        var sendingId = call.TextOrNull("sendingId") is { Length: > 0 and <= LongestSendingId } id ? id : null;
        // This must come before the other checks. When a client repeats a sending, the item may
        // have left the inventory already, and the checks would then refuse a gift that was in
        // fact given.
        if (sendingId is not null && StoredGift.Sent(db, giver, sendingId) is { } sent)
            return Given(call.Http, sent);

        var limit = limits.Of(db, giver, now);
        if (inventory.Find(db, giver, call.Text("inventoryItemId")) is not { } given)
            return Refused("VYX2_GIFTS_NOT_OWNED");
        // A limit of 0 means that the player cannot give gifts at all yet, which has its own
        // error. With any other limit, today's gifts are used up.
        if (!(bool)limit["allowed"]!)
            return Refused((int)limit["currentLimit"]! == 0 ? "VYX2_GIFTS_LOCKED" : "VYX2_GIFT_DAILY_LIMIT", limit);

        var (message, objection) = rules.Check(db, giver, receiver, PlayerTexts.AsOneLine(call.TextOrNull("message") ?? ""), now);
        // Objections to the receiver come first, then those to the item, and last the one from
        // rules.Check.
        if ((GiftRules.ObjectionToReceiver(db, giver, receiver, now) ?? GiftRules.ObjectionToItem(db, given.Item, receiver, now) ?? objection) is { } refusal)
            return Refused(refusal, limit);

        if (limits.WaitFor(db, given, now) is { Ticks: > 0 } wait)
        {
            // Rounded up, so that the client does not try too early: 0.2 seconds left becomes 1,
            // not 0.
            limit["waitTime"] = (int)Math.Ceiling(wait.TotalSeconds);
            return Refused("VYX2_GIFTS_JUSTRECEIVED", limit);
        }

        // MayReach can use up some of the allowance for strangers, so it comes after the other
        // checks and is skipped for a gift without a message.
        if (message.Length > 0 && !call.Http.MayReach(backend, receiver))
            return Refused("VYX2_GIFTS_MESSAGE_NOT_ALLOWED", limit);

        var (giftId, data) = (Ids.New(), call.TextOrNull("additionalData") is { Length: <= LongestData } sentData ? sentData : null);
        Inventory.TakeOne(db, given);
        db.Execute($"""
            insert into gifts (id, giver_id, receiver_id, item_id, item_data, message, additional_data, given, given_inventory_id, sending_id)
            values ({giftId}, {giver}, {receiver}, {given.Item.Id}, {given.AdditionalData.ToString(Formatting.None)}, {message}, {data}, {now}, {given.Id}, {sendingId})
            """);
        backend.Grants.Earn(call.Http, giver, "GivingGift");
        call.Http.Notify(receiver, PresenceNews.GiftGiven, new JObject
        {
            ["giftId"] = giftId,
            ["giverProfileId"] = giver,
            ["receiverProfileId"] = receiver,
            ["inventoryItemId"] = given.Id,
            ["objectSource"] = Item.Source,
            ["objectId"] = given.Item.Id,
        });
        // Read back from the database, so that the answer also has the values that the insert does
        // not list, such as the gift's number.
        var gift = StoredGift.Find(db, giftId)!;
        // A gift to a resident is opened at once, and the giver sees it as OPENED in the answer.
        return Given(call.Http, Residents.Includes(db, receiver) ? Unwrap(db, gift, given.Item, now) : gift);
    }

    /// <summary>
    /// The limit is read again here, after the gift was stored, rather than reusing the one from
    /// the checks.
    /// </summary>
    private JObject Given(Call call, StoredGift gift) => new()
    {
        ["success"] = true,
        ["giftLimit"] = limits.Of(call.Db, gift.GiverId!, backend.Clock.Now),
        ["gift"] = Wrapped(call, gift),
    };

    /// <summary>Opens a gift. A second request gets the same answer, because the first one may have been lost.</summary>
    private JObject Open(GraphQlCall call)
    {
        var (db, receiver, now) = (call.Http.Db, Sender(call, "receiverProfileId"), backend.Clock.Now);
        // An unknown gift, a gift to somebody else and an item missing from the catalogue give the
        // same error, so the answer does not reveal that another player's gift exists.
        if (StoredGift.Find(db, call.Text("giftId")) is not { } gift || gift.ReceiverId != receiver || catalogue.Item(gift.ItemId) is not { } item)
            return Refused("VYX2_GIFTS_NOT_FOUND");

        return new JObject { ["success"] = true, ["item"] = Content(gift.InventoryId is null ? Unwrap(db, gift, item, now) : gift) };
    }

    /// <summary>
    /// The caller must make sure that InventoryId is null, or the receiver would get the item
    /// twice. The record passed in does not change; the returned copy has the new id, and with it
    /// the state OPENED.
    /// </summary>
    private StoredGift Unwrap(Transaction db, StoredGift gift, Item item, DateTimeOffset now)
    {
        var inventoryId = inventory.Add(db, gift.ReceiverId, item, SentJson.Read(gift.ItemData) as JObject, now).Id;
        db.Execute($"update gifts set inventory_id = {inventoryId}, opened = {now} where id = {gift.Id}");
        return gift with { InventoryId = inventoryId };
    }

    /// <summary>
    /// What a player sees without opening the gift; the item itself is left out. After a block
    /// between the two players the receiver no longer sees the message, but the giver still does. A
    /// gift without a giver has neither message nor giver profile.
    /// </summary>
    private JObject Wrapped(Call call, StoredGift gift) => new()
    {
        ["giftId"] = gift.Id,
        ["giverProfileId"] = gift.GiverId,
        ["receiverProfileId"] = gift.ReceiverId,
        ["gameId"] = backend.Settings.GameId,
        ["message"] = gift.GiverId is { } giver && (giver == call.Player.ProfileId || !Friendships.IsBlocked(call.Db, giver, gift.ReceiverId)) ? gift.Message : null,
        ["additionalData"] = gift.AdditionalData,
        ["state"] = gift.InventoryId is null ? "PENDING" : "OPENED",
        ["givenAt"] = gift.Given.UtcDateTime,
        ["giverProfile"] = Party(call.Db, gift.GiverId),
    };

    private JObject Whole(Call call, StoredGift gift)
    {
        var json = Wrapped(call, gift);
        json["inventoryItemId"] = gift.GivenInventoryId;
        json["item"] = Content(gift);
        json["receiverProfile"] = Party(call.Db, gift.ReceiverId);
        return json;
    }

    /// <summary>
    /// The id is null until the gift is opened. The additionalData here belongs to the item, unlike
    /// the field of that name in Wrapped, which the giver's client sent. An item no longer in the
    /// catalogue gets an empty list of tags, so the history can still show it.
    /// </summary>
    private JObject Content(StoredGift gift) => new()
    {
        ["id"] = gift.InventoryId,
        ["objectId"] = gift.ItemId,
        ["objectSource"] = Item.Source,
        ["additionalData"] = gift.ItemData,
        ["tags"] = new JArray((catalogue.Item(gift.ItemId)?.Tags ?? []).Select(tag => new JObject { ["id"] = tag.Id, ["source"] = Item.Source })),
    };

    /// <summary>
    /// Gives null for a missing id and for a profile that cannot be found, so old gifts stay
    /// readable without it.
    /// </summary>
    private JObject? Party(Transaction db, string? profileId) => profileId is null || Profiles.Find(db, profileId) is not { } profile ? null : new JObject
    {
        ["id"] = profile.Id,
        ["name"] = profile.Name,
        ["membership"] = Memberships.Expiry(db, profile.Id) is { } expiry ? new JObject { ["lastTierExpiry"] = expiry.UtcDateTime } : null,
        ["avatar"] = Avatars.Of(db, profile.Id, backend.Settings.GameId),
    };
}
