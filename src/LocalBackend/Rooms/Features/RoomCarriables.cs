using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Lets players carry and use things that they own. A carried thing stays in the hand in other rooms and on other days.</summary>
/// <param name="namesAsker">Whether the answer to a player's own wish says that it is about himself. It need not.</param>
internal sealed class RoomCarriables(Inventory inventory, bool namesAsker) : IRoomFeature
{
    public const string Tag = "handheld";

    private static readonly TimeSpan EffectTime = TimeSpan.FromSeconds(6);

    public static JObject Describe(InventoryEntry thing) => new()
    {
        ["inventoryItemId"] = thing.Id,
        ["graphicsResourceId"] = thing.Item.Id,
        ["colors"] = string.Join(',', thing.Colors),
    };

    /// <summary>Ends the use of a thing if its time is over. The room calls this regularly.</summary>
    public static void EndEffectIfOver(Room room, RoomUser user, DateTimeOffset now)
    {
        if (user.Effect is not { } effect || now < effect.End)
            return;

        user.Effect = null;
        room.SendToAll(RoomMessage.EffectExpired, new JObject { ["sessionId"] = user.SessionId, ["isParentCarriableConsumed"] = effect.Thing.Item.IsConsumable });
    }

    public void Map(RoomMessages messages)
    {
        messages.On(RoomMessage.Join, FindHeld, Welcome);
        messages.On(RoomMessage.AllCarriables, call => call.Answer(RoomMessage.AllCarriables, new JObject { ["carriables"] = AllHands(call) }));
        messages.On(RoomMessage.Equip, TakeOut, Equip);
        messages.On(RoomMessage.Unequip, PutAway, (call, _) => EmptyHand(call));
        messages.On(RoomMessage.UseCarriable, UseUp, Use);
        messages.On(RoomMessage.CancelEffect, PutAway, (call, _) => Cancel(call));
    }

    private void Report(RoomCall call, string type, InventoryEntry? thing, string reasonWithout)
    {
        if (thing is null)
        {
            call.Answer(type, new JObject { ["success"] = false, ["errorReason"] = reasonWithout });
        }
        else if (namesAsker)
        {
            call.TellAll(type, Success());
        }
        else
        {
            call.Answer(type, Success());
            call.TellOthers(type, Success());
        }

        JObject Success() => new() { ["success"] = true, ["carriable"] = Describe(thing) };
    }

    private static bool PutAway(Transaction db, RoomCall call) => db.Execute($"delete from held_things where profile_id = {call.User.ProfileId}") > 0;

    private static void Welcome(RoomCall call, InventoryEntry? held)
    {
        call.User.Held = held;
        if (AllHands(call) is { Count: > 0 } hands)
            call.Answer(RoomMessage.FirstCarriables, new JObject { ["carriables"] = hands });
        if (HandOf(call.User, call.Now) is { } hand)
            call.TellOthers(RoomMessage.NewcomersCarriable, new JObject { ["carriable"] = hand });
    }

    private static JArray AllHands(RoomCall call) => new(call.Room.Users.Select(user => HandOf(user, call.Now)).OfType<JObject>());

    /// <summary>Describes what a player holds or uses. Clients show only one of the two, so a thing in use comes first.</summary>
    private static JObject? HandOf(RoomUser user, DateTimeOffset now)
    {
        if (user.Effect is { } effect)
        {
            return new JObject
            {
                ["sessionId"] = user.SessionId,
                ["carriableEffect"] = Describe(effect.Thing),
                ["carriableEffectRemainingTime"] = Math.Max(0, (effect.End - now).TotalSeconds),
            };
        }

        return user.Held is { } held ? new JObject { ["sessionId"] = user.SessionId, ["equippedCarriable"] = Describe(held) } : null;
    }

    private void Equip(RoomCall call, InventoryEntry? thing)
    {
        if (thing is not null)
            (call.User.Held, call.User.Effect) = (thing, null);
        Report(call, RoomMessage.Equip, thing, "itemNotOwned");
    }

    private static void EmptyHand(RoomCall call)
    {
        (call.User.Held, call.User.Effect) = (null, null);
        call.TellAll(RoomMessage.Unequip);
    }

    private void Use(RoomCall call, InventoryEntry? thing)
    {
        if (thing is not null)
        {
            call.User.Effect = new CarriableEffect(thing, call.Now + EffectTime);
            call.User.Held = thing.Item.IsConsumable ? null : thing;
        }

        Report(call, RoomMessage.UseCarriable, thing, "nothingEquipped");
    }

    /// <summary>Stops the use of a thing. The player's client then also drops the thing, so the others are told that the hand is empty.</summary>
    private static void Cancel(RoomCall call)
    {
        call.TellAll(RoomMessage.CancelEffect);
        EmptyHand(call);
    }

    /// <summary>The thing that a player has carried before; null if there is none or the player no longer owns it.</summary>
    private InventoryEntry? FindHeld(Transaction db, RoomCall call) =>
        db.Text($"select inventory_id from held_things where profile_id = {call.User.ProfileId}") is { } id ? inventory.Find(db, call.User.ProfileId, id, Tag) : null;

    private InventoryEntry? TakeOut(Transaction db, RoomCall call)
    {
        var thing = inventory.Find(db, call.User.ProfileId, call.Text("itemId"), Tag);
        if (thing is not null)
            db.Execute($"insert or replace into held_things (profile_id, inventory_id) values ({call.User.ProfileId}, {thing.Id})");
        return thing;
    }

    private InventoryEntry? UseUp(Transaction db, RoomCall call)
    {
        if (FindHeld(db, call) is not { } thing)
            return null;

        if (thing.Item.IsConsumable)
        {
            PutAway(db, call);
            Inventory.Consume(db, thing);
        }

        return thing;
    }
}
