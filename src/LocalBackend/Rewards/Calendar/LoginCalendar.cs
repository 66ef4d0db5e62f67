using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Counts the days of the month on which a player has come, pays its goals and sells the days that he lacks.</summary>
internal sealed class LoginCalendar(Backend backend) : IService
{
    private const string Path = "/v1/games/{gameId}/profiles/{profileId}/logincalendars/{definitionId}";
    private const string Days = "calendar days";

    private readonly JObject seed = backend.Content.Json("seed/login-calendar.json", new JObject());

    public string Id => "logincalendar";

    private long DayPrice => (long)seed["diamondsForADay"]!;

    /// <summary>Only the first sign-in of a day counts.</summary>
    public static void SignIn(Transaction db, string profileId, DateTimeOffset now)
    {
        if (Period.Day(now).Take(db, profileId, "calendar today"))
            Period.Month(now).Take(db, profileId, Days, long.MaxValue);
    }

    public void Map(Routes routes)
    {
        routes.Get(Path, Access.Self, call => Write(call, backend.Clock.Now));
        routes.Post(Path + "/goals/{goalId}", Access.Self, Claim);
        routes.Post(Path + "/skip/{days}", Access.Self, Skip);
    }

    private string RewardIdOf(CalendarGoal goal) => $"{seed["id"]}_{goal.Id}";

    private List<CalendarGoal> Goals(Call call, Period month) => call.Route("definitionId") == (string?)seed["id"]
        ? [.. seed["goals"]!.Select(goal => CalendarGoal.From(goal, month))
            .Select(goal => IsClaimed(call, month, goal) ? goal : goal with { ItemsInTurn = goal.ItemsInTurn.NewFirst(call.Db, call.ProfileId) })]
        : throw Refusal.NotFound("calendarNotFound");

    private bool IsClaimed(Call call, Period month, CalendarGoal goal) => month.Count(call.Db, call.ProfileId, RewardIdOf(goal)) > 0;

    private Reply Write(Call call, DateTimeOffset now)
    {
        var month = Period.Month(now);
        var progress = month.Count(call.Db, call.ProfileId, Days);
        var reachable = progress + (month.End - Period.Day(now).End).Days;
        return Reply.Json(new JObject
        {
            ["profileId"] = call.ProfileId,
            ["gameId"] = call.GameId,
            ["definitionId"] = seed["id"],
            ["progress"] = progress,
            ["startDate"] = month.Start.UtcDateTime,
            ["endDate"] = month.LastSecond.UtcDateTime,
            ["previewImageId"] = seed["previewImageId"],
            ["skipDayPriceHard"] = seed["diamondsForADay"],
            ["goals"] = new JArray(Goals(call, month).Select(goal => goal.ToJson(
                IsClaimed(call, month, goal) ? "Claimed"
                : goal.Day <= progress ? "Completed"
                : goal.Day <= reachable ? "Incomplete"
                : "Unclaimable"))),
        });
    }

    private Reply Claim(Call call)
    {
        var (db, player, now) = (call.Db, call.ProfileId, backend.Clock.Now);
        var month = Period.Month(now);
        var goal = Goals(call, month).Find(goal => goal.Id == call.Route("goalId")) ?? throw Refusal.NotFound("goalNotFound");
        if (!LegalState.IsRegistered(db, Logins.Find(db, call.Player.LoginId)!, now))
            throw new Refusal(403, "userNotRegistered");
        if (month.Count(db, player, Days) < goal.Day)
            throw new Refusal(409, "goalNotReached");

        var rewardId = RewardIdOf(goal);
        if (!month.Take(db, player, rewardId))
            throw new Refusal(409, "goalAlreadyClaimed");

        backend.Grants.Pay(call, player, rewardId, goal.Amounts, new JObject { ["itemCollects"] = Collects.StoreItems(db, player, rewardId, goal.Items) });
        return Reply.Json(new JObject { ["result"] = rewardId });
    }

    private Reply Skip(Call call)
    {
        var now = backend.Clock.Now;
        var month = Period.Month(now);
        var progress = month.Count(call.Db, call.ProfileId, Days);
        if (!int.TryParse(call.Route("days"), out var days) || days < 1 || progress + days > Goals(call, month).Max(goal => goal.Day))
            throw Refusal.BadRequest("invalidNumberOfDays");

        call.Notify(call.ProfileId, "balanceChangedEvent", Wallets.Change(call.Db, call.ProfileId, ("hard", -days * DayPrice)));
        month.SetCount(call.Db, call.ProfileId, Days, progress + days);
        return Write(call, now);
    }
}
