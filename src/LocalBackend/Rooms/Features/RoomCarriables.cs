using System.Collections.Concurrent;
using LocalBackend.Core;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Players take things of their own into the hand, use them, and carry them on into the next room.</summary>
internal sealed class RoomCarriables(Inventory inventory) : IRoomFeature
{
    public const string Tag = "handheld";

    private static readonly TimeSpan EffectTime = TimeSpan.FromSeconds(6);

    private readonly ConcurrentDictionary<string, InventoryEntry> heldByProfile = [];

    public static JObject Describe(InventoryEntry thing) => new()
    {
        ["inventoryItemId"] = thing.Id,
        ["graphicsResourceId"] = thing.Item.Id,
        ["colors"] = string.Join(',', thing.Colors),
    };

    /// <summary>Called by the room as time passes.</summary>
    public static void EndEffectIfOver(Room room, RoomUser user, DateTimeOffset now)
    {
        if (user.Effect is not { } effect || now < effect.End)
            return;

        user.Effect = null;
        room.SendToAll(RoomMessage.EffectExpired, new JObject { ["sessionId"] = user.SessionId, ["isParentCarriableConsumed"] = effect.Thing.Item.IsConsumable });
    }

    public void Map(RoomMessages messages)
    {
        messages.On(RoomMessage.Join, LetGoOfWhatIsGone, (call, _) => Welcome(call));
        messages.On(RoomMessage.AllCarriables, call => call.Answer(RoomMessage.AllCarriables, new JObject { ["carriables"] = AllHands(call) }));
        messages.On(RoomMessage.Equip, (db, call) => inventory.Find(db, call.User.ProfileId, call.Text("itemId"), Tag), Equip);
        messages.On(RoomMessage.Unequip, PutAway);
        messages.On(RoomMessage.UseCarriable, UseUp, Use);
        messages.On(RoomMessage.CancelEffect, Cancel);
    }

    private static void Report(RoomCall call, string type, InventoryEntry? thing, string reasonWithout)
    {
        if (thing is null)
            call.Answer(type, new JObject { ["success"] = false, ["errorReason"] = reasonWithout });
        else
            call.TellAll(type, new JObject { ["success"] = true, ["carriable"] = Describe(thing) });
    }

    /// <summary>On a stage he may have given away what he carried.</summary>
    private bool LetGoOfWhatIsGone(Transaction db, RoomCall call) =>
        heldByProfile.TryGetValue(call.User.ProfileId, out var held) && inventory.Find(db, call.User.ProfileId, held.Id, Tag) is null
            && heldByProfile.TryRemove(call.User.ProfileId, out _);

    private void Welcome(RoomCall call)
    {
        if (AllHands(call) is { Count: > 0 } hands)
            call.Answer(RoomMessage.FirstCarriables, new JObject { ["carriables"] = hands });
        if (HandOf(call.User, call.Now) is { } hand)
            call.TellOthers(RoomMessage.NewcomersCarriable, new JObject { ["carriable"] = hand });
    }

    private JArray AllHands(RoomCall call) => new(call.Room.Users.Select(user => HandOf(user, call.Now)).OfType<JObject>());

    /// <summary>A client shows only one of the two, and an effect is the more to see.</summary>
    private JObject? HandOf(RoomUser user, DateTimeOffset now)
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

        return heldByProfile.TryGetValue(user.ProfileId, out var held) ? new JObject { ["sessionId"] = user.SessionId, ["equippedCarriable"] = Describe(held) } : null;
    }

    private void Equip(RoomCall call, InventoryEntry? thing)
    {
        if (thing is not null)
            (heldByProfile[call.User.ProfileId], call.User.Effect) = (thing, null);
        Report(call, RoomMessage.Equip, thing, "itemNotOwned");
    }

    private void PutAway(RoomCall call)
    {
        heldByProfile.TryRemove(call.User.ProfileId, out _);
        call.User.Effect = null;
        call.TellAll(RoomMessage.Unequip);
    }

    /// <summary>He may have given the thing away since he took it out.</summary>
    private InventoryEntry? UseUp(Transaction db, RoomCall call)
    {
        if (!heldByProfile.TryGetValue(call.User.ProfileId, out var held) || inventory.Find(db, call.User.ProfileId, held.Id, Tag) is not { } thing)
            return null;

        if (thing.Item.IsConsumable)
        {
            Inventory.Consume(db, thing);
            heldByProfile.TryRemove(call.User.ProfileId, out _);
        }

        return thing;
    }

    private static void Use(RoomCall call, InventoryEntry? thing)
    {
        if (thing is not null)
            call.User.Effect = new CarriableEffect(thing, call.Now + EffectTime);
        Report(call, RoomMessage.UseCarriable, thing, "nothingEquipped");
    }

    /// <summary>His client forgets the thing with the effect, so it must leave his hand for all.</summary>
    private void Cancel(RoomCall call)
    {
        call.TellAll(RoomMessage.CancelEffect);
        PutAway(call);
    }
}
