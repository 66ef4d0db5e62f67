/*
 * Serves the calendar of the present month on top of CalendarBook, which keeps the day counts and
 * the claims. Reading notes the arrival and then describes the month. Claiming marks a goal as
 * taken and then pays it, while skipping charges diamonds, raises the day count and answers with
 * the same description as reading. Claim and Skip check the month against the call before they
 * change anything.
 */
using LocalBackend.Net;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Shows players their calendar, pays its rewards, and sells missing days.</summary>
internal sealed class LoginCalendar(Backend backend) : IService
{
    private const string Path = "/v1/games/{gameId}/profiles/{profileId}/logincalendars/{definitionId}";

    public string Id => "logincalendar";

    private long DayPrice => (long)Seed["diamondsForADay"]!;

    private CalendarBook Book => backend.Calendar;

    private JObject Seed => Book.Seed;

    public void Map(Routes routes)
    {
        routes.Get(Path, Access.Self, call =>
        {
            // A player who plays past midnight has come on the new day, too.
            backend.Arrivals.Note(call, call.ProfileId);
            // Must follow the arrival, which counts today; otherwise the progress would lack the
            // present day.
            return Write(call, backend.Clock.Now);
        });
        routes.Post(Path + "/goals/{goalId}", Access.Self, Claim);
        routes.Post(Path + "/skip/{days}", Access.Self, Skip);
    }

    /// <summary>
    /// Each handler gets its goals here, so this is where a wrong calendar ID in the route is
    /// refused.
    /// </summary>
    private List<CalendarGoal> Goals(Call call, Period month) =>
        call.Route("definitionId") == (string?)Seed["id"] ? [.. Book.Goals(call.Db, call.ProfileId, month)] : throw Refusal.NotFound("calendarNotFound");

    private Reply Write(Call call, DateTimeOffset now)
    {
        var month = Period.Month(now);
        var progress = CalendarBook.DaysIn(month, call.Db, call.ProfileId);
        // Today is left out of the remaining days because an arrival has already counted it. On
        // the 10th of a 30-day month with progress 6, 20 days remain and 26 are reachable, so a
        // goal of 28 is Unclaimable. After 3 bought days 29 are reachable, and it is Incomplete.
        var reachable = progress + (month.End - Period.Day(now).End).Days;
        return Reply.Json(new JObject
        {
            ["profileId"] = call.ProfileId,
            ["gameId"] = call.GameId,
            ["definitionId"] = Seed["id"],
            ["progress"] = progress,
            ["startDate"] = month.Start.UtcDateTime,
            ["endDate"] = month.LastSecond.UtcDateTime,
            ["previewImageId"] = Seed["previewImageId"],
            ["skipDayPriceHard"] = Seed["diamondsForADay"],
            ["kept"] = Book.DescribeKept(call.Db, call.ProfileId, now),
            ["goals"] = new JArray(Goals(call, month).Select(goal => goal.ToJson(
                Book.IsClaimed(call.Db, call.ProfileId, month, goal) ? "Claimed"
                : goal.Day <= progress ? "Completed"
                : goal.Day <= reachable ? "Incomplete"
                : "Unclaimable"))),
        });
    }

    private Reply Claim(Call call)
    {
        var (db, player, month) = (call.Db, call.ProfileId, backend.Clock.Month);
        month.CheckIsMeant(call);
        var goal = Goals(call, month).Find(goal => goal.Id == call.Route("goalId")) ?? throw Refusal.NotFound("goalNotFound");
        if (!Book.MayClaim(db, player))
            throw new Refusal(403, "userNotRegistered");
        // Bought days count like real ones, since Skip raises this same number.
        if (CalendarBook.DaysIn(month, db, player) < goal.Day)
            throw new Refusal(409, "goalNotReached");

        // Marks the goal and reports whether this was the first time, so it has to come before the
        // payment: a repeated claim stops here.
        if (!Book.TakeGoal(db, player, month, goal))
            throw new Refusal(409, "goalAlreadyClaimed");

        var (rewardId, gift) = (Book.RewardIdOf(goal), goal.Gift);
        backend.Grants.Pay(call, player, rewardId, gift.Amounts, new JObject { ["itemCollects"] = Collects.StoreItems(db, player, rewardId, gift.Items) });
        backend.Grants.TellInstead(call, player, Grants.HasAllThings, gift);
        return Reply.Json(new JObject { ["result"] = rewardId });
    }

    private Reply Skip(Call call)
    {
        // Read once, so that the days are sold and described for the same month even if midnight
        // passes meanwhile.
        var now = backend.Clock.Now;
        var month = Period.Month(now);
        month.CheckIsMeant(call);
        if (!Book.MayClaim(call.Db, call.ProfileId))
            throw new Refusal(403, "userNotRegistered");
        var progress = CalendarBook.DaysIn(month, call.Db, call.ProfileId);
        // The limit is the highest goal, not the date: with progress 10 and a last goal of 28, up
        // to 18 days can be bought.
        if (!int.TryParse(call.Route("days"), out var days) || days < 1 || progress + days > Goals(call, month).Max(goal => goal.Day))
            throw Refusal.BadRequest("invalidNumberOfDays");

        call.Notify(call.ProfileId, PresenceNews.BalanceChanged, Wallets.Change(call.Db, call.ProfileId, ("hard", -days * DayPrice)));
        // Writes a total, not an increment, so it depends on the progress read above. Goals
        // reached this way still have to be claimed.
        CalendarBook.SetDays(month, call.Db, call.ProfileId, progress + days);
        return Write(call, now);
    }
}
