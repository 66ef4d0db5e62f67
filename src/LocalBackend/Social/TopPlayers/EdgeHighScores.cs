/*
 * Builds a complete ranking from the database for each request and cuts the answer out of it.
 * TopUsers returns one page of rows with profile details, and RankOf finds the place of a single
 * player. Both rely on Ranking, which chooses the query by content type and time scope and returns
 * the rows best first, so a place is simply the index in the list plus one.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>
/// Ranks the players of a country by fame, or by the season's currency that they have found. The older profile wins a tie. Players without any are
/// not ranked.
/// </summary>
internal sealed class EdgeHighScores(Backend backend, Levels levels) : IService
{
    private const int LargestPage = 100;
    private const string Weekly = "WEEKLY";
    private const string AllTime = "ALL_TIME";

    public string Id => "edgehighscores";

    /// <summary>Number of days since 1 January 1970. The database uses the same numbers for the fame of a day.</summary>
    private long Today => backend.Clock.Today.Number;

    /// <summary>Number of this week's Monday. The calculation is based on 1 January 1970, which was a Thursday.</summary>
    private long Monday => Today - (Today + 3) % 7;

    /// <summary>
    /// GetUserRank reads two rankings, one for each scope variable, so both variables must name a
    /// scope that exists for the content type.
    /// </summary>
    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("GetHighScores", Access.Player, TopUsers)
        .Add("GetUserRank", Access.Player, call => new JObject { ["allTime"] = RankOf(call, "timeScopeAll"), ["weekly"] = RankOf(call, "timeScopeWeekly") }));

    private JObject TopUsers(GraphQlCall call)
    {
        var (size, page) = (call.Number("pageSize"), call.Number("pageIndex"));
        // Pages count from 1. The upper limit keeps the multiplication below within an int: the
        // last page allowed is 21474836, and 21474835 * 100 = 2147483500 still fits.
        if (size is < 1 or > LargestPage || page is < 1 or > int.MaxValue / LargestPage)
            throw Refusal.BadRequest("invalidPage");

        var ranking = Ranking(call, "timeScope");
        // Equal amounts of the season's currency share a place, unlike equal fame. Scores of 9, 7,
        // 7 and 5 give the ranks 1, 2, 2 and 4, because FindIndex stops at the first row with the
        // same score. It searches the whole ranking, so a tie that began on an earlier page keeps
        // its rank.
        var sharesPlaces = call.Text("contentType") == SeasonCurrency.Found;
        var rows = ranking.Index().Skip((page - 1) * size).Take(size);
        return new JObject { ["topUsers"] = new JArray(rows.Select(row => Write(
            call.Http, row.Item.ProfileId, (sharesPlaces ? ranking.FindIndex(other => other.Score == row.Item.Score) : row.Index) + 1, row.Item.Score))) };
    }

    private JObject RankOf(GraphQlCall call, string scopeVariable)
    {
        var (profileId, ranking) = (call.Text("entityId"), Ranking(call, scopeVariable));
        var place = ranking.FindIndex(row => row.ProfileId == profileId);
        // A player who is not in the ranking has place -1, which gives rank 0 and score 0. The
        // score is a number here but text in Write.
        return new JObject { ["rank"] = place + 1, ["score"] = place < 0 ? 0 : ranking[place].Score };
    }

    private List<(string ProfileId, long Score)> Ranking(GraphQlCall call, string scopeVariable)
    {
        var culture = call.Text("culture");
        // Called ahead of the query, so that whatever it changes is in the list read below. Its
        // bounds are this week's Monday and today: on day 7, a Thursday, (7 + 3) % 7 = 3, so
        // Monday is day 4.
        Residents.EarnFame(call.Http.Db, Monday, Today);
        // The season's currency has only an all-time ranking, and only while the settings have a
        // season. Other combinations are refused.
        FormattableString query = (call.Text("contentType"), call.Text(scopeVariable)) switch
        {
            ("fame", AllTime) => (FormattableString)$"""
                select id, points from experience join profiles on id = profile_id
                where culture = {culture} and points > 0 and not exists (select 1 from closed_profiles where closed_profiles.id = profiles.id)
                order by points desc, created, id
                """,
            ("fame", Weekly) => (FormattableString)$"""
                select id, sum(points) as fame from daily_fame join profiles on id = profile_id
                where culture = {culture} and day >= {Monday} and not exists (select 1 from closed_profiles where closed_profiles.id = profiles.id)
                group by id having fame > 0 order by fame desc, created, id
                """,
            (SeasonCurrency.Found, AllTime) when backend.Settings.HasSeason => backend.SeasonCurrency.Ranking(call.Http.Db, call.Http.Player.ProfileId, culture),
            _ => throw Refusal.BadRequest("unknownRanking"),
        };
        return call.Http.Db.All(query, row => (row.GetString(0), row.GetInt64(1)));
    }

    private JObject Write(Call call, string profileId, int rank, long score) => new()
    {
        ["entityId"] = profileId,
        ["rank"] = rank,
        ["score"] = score.ToString(CultureInfo.InvariantCulture),
        ["progressionLevel"] = levels.LevelOf(call.Db, profileId),
        ["profile"] = new JObject
        {
            ["id"] = profileId,
            ["name"] = Profiles.Get(call.Db, profileId).Name,
            ["membership"] = Memberships.Expiry(call.Db, profileId) is { } expiry ? new JObject { ["lastTierExpiry"] = expiry.UtcDateTime } : null,
            ["avatar"] = Avatars.Of(call.Db, profileId, backend.Settings.GameId),
        },
    };
}
