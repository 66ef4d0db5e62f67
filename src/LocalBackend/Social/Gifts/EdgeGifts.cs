using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>A gift leaves the giver's inventory at once, and enters the receiver's when he opens it.</summary>
internal sealed class EdgeGifts(Backend backend, Catalogue catalogue, Inventory inventory, GiftLimits limits) : IService
{
    public string Id => "edgegifts";

    public void Map(Routes routes) => routes.GraphQl(new Operations()
        .Add("GetGiftLimit", Access.Player, call => new JObject { ["giftLimit"] = limits.Of(call.Http.Db, Sender(call, "profileId"), backend.Clock.Now) })
        .Add("GiveGifts", Access.Player, call => new JObject { ["giveGift"] = Give(call) })
        .Add("OpenGift", Access.Player, call => new JObject { ["openGift"] = Open(call) }));

    private static string Sender(GraphQlCall call, string variable) =>
        call.Text(variable) == call.Http.Player.ProfileId ? call.Http.Player.ProfileId : throw new Refusal(403, "notYourProfile");

    private static JObject Refused(string error) => new() { ["success"] = false, ["error"] = error };

    private JObject Give(GraphQlCall call)
    {
        var (db, giver, receiver) = (call.Http.Db, Sender(call, "giverProfileId"), call.Text("receiverProfileId"));
        if (receiver == giver || !Profiles.Known(db, [receiver]).Any() || Friendships.BlockersOf(db, giver).Contains(receiver))
            return Refused("receiverNotFound");
        if (inventory.Of(db, giver).Find(entry => entry.Id == call.Text("inventoryItemId")) is not { } given)
            return Refused("itemNotFound");

        var (id, message, data, now) = (Ids.New(), call.TextOrNull("message"), call.TextOrNull("additionalData"), backend.Clock.Now);
        Inventory.TakeOne(db, given);
        db.Execute($"""
            insert into gifts (id, giver_id, receiver_id, item_id, item_data, message, additional_data, given)
            values ({id}, {giver}, {receiver}, {given.Item.Id}, {given.AdditionalData.ToString(Formatting.None)}, {message}, {data}, {now})
            """);
        backend.Grants.Earn(call.Http, giver, "GivingGift");
        return new JObject
        {
            ["success"] = true,
            ["gift"] = new JObject
            {
                ["giftId"] = id,
                ["giverProfileId"] = giver,
                ["receiverProfileId"] = receiver,
                ["gameId"] = backend.Settings.GameId,
                ["message"] = message,
                ["additionalData"] = data,
                ["givenAt"] = now.UtcDateTime,
            },
        };
    }

    private JObject Open(GraphQlCall call)
    {
        var (db, receiver, id) = (call.Http.Db, Sender(call, "receiverProfileId"), call.Text("giftId"));
        var waiting = db.All(
            $"select item_id, item_data from gifts where id = {id} and receiver_id = {receiver} and inventory_id is null",
            row => (Item: catalogue.Item(row.GetString(0)), Data: row.GetString(1)));
        if (waiting is not [({ } item, var data)])
            return Refused("giftNotFound");

        var entry = inventory.Add(db, receiver, item, StoredJson.Read(data), backend.Clock.Now);
        db.Execute($"update gifts set inventory_id = {entry.Id} where id = {id}");
        return new JObject
        {
            ["success"] = true,
            ["item"] = new JObject
            {
                ["id"] = entry.Id,
                ["objectId"] = item.Id,
                ["objectSource"] = Item.Source,
                ["additionalData"] = data,
                ["tags"] = new JArray(item.Tags.Select(tag => new JObject { ["id"] = tag.Id, ["source"] = Item.Source })),
            },
        };
    }
}
