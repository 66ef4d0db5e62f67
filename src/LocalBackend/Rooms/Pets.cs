/*
 * Handles the POST that records one stroke of a pet. It refuses a pet that nobody owns, counts the
 * stroke for the current day, asks for the fame of the petter and then the owner, and answers with
 * the day's count and the seconds until the day ends.
 */
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Counts how often players stroke pets. The first times of a day bring fame to the player and to the pet's owner.</summary>
internal sealed class Pets(Backend backend, Inventory inventory) : IService
{
    private const string ForPetter = "InteractingWithPet";
    private const string ForOwner = "PetPetReward";

    /// <summary>Stands for animals that belong to a room and have no owner.</summary>
    private const string WildAnimal = "wild";

    public string Id => "pets";

    public void Map(Routes routes) => routes.Post("/v1/pets/{id}/interactions", Access.Player, call =>
    {
        var (petId, petter) = (call.Route("id"), call.Player.ProfileId);
        var owners = call.Db.All($"select profile_id from inventory where id = {petId}", row => row.GetString(0));
        // Holding the id is not enough: an owner must have it in the inventory under the pet tag.
        if (petId != WildAnimal && !owners.Any(owner => inventory.Find(call.Db, owner, petId, RoomPets.Tag) is not null))
            throw Refusal.NotFound();

        var now = backend.Clock.Now;
        var day = Period.Day(now);
        // On a conflict the stored day decides: a count of 4 becomes 5 on the same day, but 1 on a
        // new one.
        call.Db.Execute($"insert into pettings values ({petter}, {day.Number}, 1) on conflict do update set count = iif(day = {day.Number}, count + 1, 1), day = {day.Number}");
        // The owner earns only after the petter's own Earn has returned true, and not for a wild
        // animal without owners.
        if (backend.Grants.Earn(call, petter, ForPetter) && owners is [var owner, ..] && owner != petter && !Friendships.IsBlocked(call.Db, petter, owner))
            backend.Grants.Earn(call, owner, ForOwner);

        backend.Quests.Count(call, petter, "petting");
        return Reply.Json(new JObject
        {
            ["interactions"] = call.Db.Number($"select count from pettings where profile_id = {petter}"),
            ["maxRewardedInteractions"] = backend.Grants.TimesADay(ForPetter),
            ["secondsToReset"] = (long)Math.Ceiling((day.End - now).TotalSeconds),
        });
    });
}
