/*
 * Connects the web addresses for competitions with the calculated calendar, the stored entries and
 * the placements that the jury writes. Handlers that concern one competition mostly begin with
 * Get, which turns the id into a competition and refuses one that has not begun. Only Enter and
 * Withdraw change entries, and both depend on the clock: entering needs an open competition, and
 * withdrawing is refused between its end and its decision. Winners are not chosen here; Page and
 * Placements only read what the jury has stored.
 */
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>
/// Tells clients about competitions and their winners, and lets players take part. The culture in the addresses only matters for texts.
/// </summary>
internal sealed class Competitions(Backend backend, CompetitionCalendar calendar, Jury jury) : IService
{
    private const string Prefix = "/v1/games/{gameId}/culture/{culture}";
    private const string One = Prefix + "/competitions/{id}";
    /// <summary>
    /// Limits both the size of a page and the number of competitions answered in one batch.
    /// </summary>
    private const int LargestPage = 100;

    public string Id => "competitions";

    private DateTimeOffset Now => backend.Clock.Now;

    public void Map(Routes routes)
    {
        routes.Get(Prefix + "/competitions", Access.Player, Page);
        routes.Get(Prefix + "/competitions/active", Access.Player, call => Reply.Json(new JObject
        {
            ["activeCompetitions"] = new JArray(calendar.At(Now).Where(competition => competition.IsOpenAt(Now)).Select(competition => competition.ToJson(call.Route("culture")))),
        }));
        // One unknown id refuses the whole batch, while items beyond the largest page are dropped
        // silently.
        routes.Post(Prefix + "/competitions/batch", Access.Player, Statuses);
        routes.Get(One, Access.Player, call => Reply.Json(Get(call).ToJson(call.Route("culture"))));
        routes.Get(One + "/entries/type/{type}", Access.Player, call => Reply.Json(new JArray(EntriesOf(call).Select(entry => entry.ToJson()))));
        routes.Get(One + "/profiles/{profileId}/entries/type/{type}", Access.Self, OwnEntry);
        routes.Get(One + "/placements/type/{type}", Access.Player, Placements);
        // The prizes are the same for all competitions, so the id in the address is not looked up.
        routes.Get(One + "/rewards", Access.Player, _ => Reply.Json(new JArray(jury.Rewards.Select(reward => new JObject
        {
            ["place"] = reward.Place,
            ["xp"] = reward.Amounts.Fame,
            ["currency"] = reward.Amounts.CurrencyRewards(),
        }))));
        routes.Put(One + "/profiles/{profileId}/entries", Access.Self, Enter);
        // Without an entry of the caller in this competition and type, the id is null and Withdraw
        // answers with nothing.
        routes.Delete(One + "/profiles/{profileId}/entries/type/{type}", Access.Self, call =>
            Withdraw(call, CompetitionEntries.OfPlayers(call.Db, Get(call), call.ProfileId).Find(entry => entry.Owner == call.ProfileId && IsOf(call.Route("type"), entry.Type))?.CreationId));
        // The type is null if the theme has left the seed, because the entry can outlast it for a
        // while.
        routes.Get(Prefix + "/profiles/{profileId}/entries/{creationId}", Access.Self, call => CompetitionEntries.CompetitionOf(call.Db, OwnCreation(call).Id) is { } id
            ? Reply.Json(new JObject { ["competitionId"] = id, ["type"] = calendar.Find(id)?.Type })
            : throw Refusal.NotFound("entryNotFound"));
        routes.Delete(Prefix + "/profiles/{profileId}/entries/{creationId}", Access.Self, call => Withdraw(call, OwnCreation(call).Id));
    }

    private static bool IsOf(string type, string wanted) => type.Equals(wanted, StringComparison.OrdinalIgnoreCase);

    private static Creation OwnCreation(Call call) => CreationStore.GetOwn(call.Db, call.Route("creationId"), call.ProfileId);

    /// <summary>
    /// The calendar can calculate rounds far ahead from an id alone, so the start must be checked
    /// here to keep future ones hidden.
    /// </summary>
    private Competition Get(Call call) => calendar.Find(call.Route("id")) is { } competition && competition.Start <= Now ? competition : throw Refusal.NotFound("competitionNotFound");

    /// <summary>
    /// Passing the asker keeps his own entry in the list even if others cannot see it. A type other
    /// than the competition's gives an empty list.
    /// </summary>
    private IEnumerable<CompetitionEntry> EntriesOf(Call call) => CompetitionEntries.Of(call.Db, Get(call), call.Player.ProfileId).Where(entry => IsOf(call.Route("type"), entry.Type));

    private Reply Page(Call call)
    {
        var size = Math.Clamp(call.Query("pageSize", 10), 1, LargestPage);
        // The status becomes "Decided" by the clock alone, but placements appear only after the
        // jury has run. Until then, the competition is left out, so that no list shows a decided
        // one without winners.
        var all = calendar.At(Now).Where(competition => competition.Start <= Now || bool.TryParse(call.Query("includeFuture"), out var withFuture) && withFuture)
            .Where(competition => competition.StatusAt(Now) != "Decided" || call.Db.Number($"select count(*) from competition_placements where competition_id = {competition.Id}") > 0);
        // Pages count from 1: page 3 with a size of 10 skips 20 competitions.
        return Reply.Json(new JArray(all.Skip((Math.Clamp(call.Query("page", 1), 1, 1000) - 1) * size).Take(size).Select(competition => competition.ToJson(call.Route("culture")))));
    }

    /// <summary>The states of all competitions that the request names.</summary>
    private Reply Statuses(Call call) => Reply.Json(new JArray(call.Json<JArray>().OfType<JObject>().Take(LargestPage).Select(asked => new JObject
    {
        ["competitionId"] = asked["competitionId"].AsText(),
        ["ugcType"] = asked["type"].AsText(),
        ["competitionStatus"] = (calendar.Find(asked["competitionId"].AsText() ?? "") ?? throw Refusal.NotFound("competitionNotFound")).StatusAt(Now),
    })));

    /// <summary>The player's own entry; an empty answer if there is none.</summary>
    private Reply OwnEntry(Call call) => EntriesOf(call).FirstOrDefault(entry => entry.Owner == call.ProfileId) is { } entry ? Reply.Json(entry.ToJson()) : Reply.Empty();

    private Reply Placements(Call call)
    {
        var competition = Get(call);
        // The list is empty until the jury has chosen, and again after a late entry has cleared
        // the placements.
        return Reply.Json(new JArray(call.Db.All(
            $"select place, creation_id, profile_id, decided from competition_placements where competition_id = {competition.Id} order by place",
            row => new JObject
            {
                ["competitionId"] = competition.Id,
                ["ugcType"] = competition.Type,
                ["place"] = row.GetInt32(0),
                ["ugcId"] = row.GetString(1),
                ["profileId"] = row.GetString(2),
                ["decidedAt"] = row.Time(3).UtcDateTime,
            })));
    }

    /// <summary>Adds an entry. Sending the same one again is allowed, because the first answer may have been lost.</summary>
    private Reply Enter(Call call)
    {
        var (competition, wish) = (Get(call), call.Json<JObject>());
        var creation = CreationStore.GetOwn(call.Db, wish["ugcId"].AsText() ?? "", call.ProfileId);
        // This comes before the check of the time, so that a repeated request still gets its entry
        // after the competition has closed. A different creation is refused, which keeps each
        // player to one entry.
        if (CompetitionEntries.OfPlayers(call.Db, competition, call.ProfileId).Find(entry => entry.Owner == call.ProfileId) is { } entered)
            return entered.CreationId == creation.Id ? Reply.Json(entered.ToJson()) : throw new Refusal(409, "alreadyEntered");
        if (!competition.IsOpenAt(Now))
            throw Refusal.BadRequest("competitionOver");
        // The type in the request may differ in case, but the stored type of the creation must
        // match exactly.
        if (!IsOf(wish["ugcType"].AsText() ?? "", competition.Type) || creation.Type != competition.Type || creation.PrivacyStatus != "Public")
            throw new Refusal(422, "unfitCreation");
        if (CreationStore.IsHidden(call.Db, creation.Id))
            throw Refusal.BadRequest("hiddenCreation");
        // An entry in this competition was already answered above, so the lock comes from another
        // one.
        if (creation.IsLocked)
            throw new Refusal(409, "entersAnotherCompetition");

        // Besides storing the entry, this clears any decision already made, so that the jury
        // includes the new entry.
        CompetitionEntries.Add(call.Db, competition, creation, Now);
        backend.Grants.EarnOnce(call, call.ProfileId, "CompetitionEntry", competition.Id);
        return Reply.Json(new CompetitionEntry(creation.Id, creation.Type, creation.Owner, Now).ToJson());
    }

    private Reply Withdraw(Call call, string? creationId)
    {
        // A creation that takes part in nothing gets the same empty answer, so withdrawing twice
        // does no harm.
        if (creationId is null || CompetitionEntries.CompetitionOf(call.Db, creationId) is not { } id)
            return Reply.Empty();
        // With 7 open days and 2 for judging, this refuses from the end of day 7 until day 9. If
        // the theme is gone, the status is null and the entry can be withdrawn.
        if (calendar.Find(id)?.StatusAt(Now) == "Undecided")
            throw new Refusal(409, "competitionIsJudged");

        // Only the entry is deleted; placements already awarded stay.
        CompetitionEntries.Withdraw(call.Db, creationId);
        return Reply.Empty();
    }
}
