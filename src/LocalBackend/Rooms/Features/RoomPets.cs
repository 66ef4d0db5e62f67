using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>
/// Lets each player walk one pet. The owner's client moves the pet only when the room says so, so all messages go to the owner, too.
/// </summary>
internal sealed class RoomPets(Inventory inventory) : IRoomFeature
{
    public const string Tag = "pet";

    private const int Left = 1;

    /// <summary>The last id given to a pet. It starts above the ids of all props in rooms and homes.</summary>
    private int lastPropId = 1_000_000;

    public void Map(RoomMessages messages)
    {
        messages.On(RoomMessage.AllPets, List);
        messages.On(RoomMessage.SpawnPet, (db, call) => inventory.Find(db, call.User.ProfileId, call.Text("itemId"), Tag), Spawn);
        messages.On(RoomMessage.RemovePet, OfPet(Remove));
        messages.On(RoomMessage.PetPosition, OfPet((call, pet) => pet.Position = call.Position()));
        Relay(RoomMessage.PetDestination, "position", (call, pet) => pet.Destination = call.Position());
        Relay(RoomMessage.PetDirection, "direction", (call, pet) => pet.Direction = call.Direction() ?? pet.Direction);
        Relay(RoomMessage.PetAnimation, "animation", (call, pet) => pet.Animation = call.Name("animation"));

        void Relay(string type, string key, Func<RoomCall, RoomPet, JToken?> change) =>
            messages.On(type, OfPet((call, pet) => call.TellAll(type, new JObject { [key] = change(call, pet) })));
    }

    private static Action<RoomCall> OfPet(Action<RoomCall, RoomPet> handle) => call =>
    {
        if (call.User.Pet is { } pet)
            handle(call, pet);
    };

    private static void List(RoomCall call) => call.Answer(RoomMessage.AllPets, new JObject
    {
        ["pets"] = new JArray(call.Room.Users.Select(user => user.Pet?.Describe(user)).OfType<JObject>()),
    });

    private static void Remove(RoomCall call, RoomPet pet)
    {
        call.User.Pet = null;
        call.TellAll(RoomMessage.RemovePet);
    }

    private void Spawn(RoomCall call, InventoryEntry? item)
    {
        if (item is null)
        {
            call.Answer(RoomMessage.SpawnPet, new JObject { ["success"] = false, ["errorReason"] = "itemNotOwned" });
            return;
        }

        call.User.Pet = new RoomPet(item, Interlocked.Increment(ref lastPropId), call.Position(), call.Direction() ?? Left);
        var news = call.User.Pet.Describe(call.User);
        news["success"] = true;
        call.TellAll(RoomMessage.SpawnPet, news);
    }
}
