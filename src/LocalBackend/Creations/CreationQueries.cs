/*
 * Turns GraphQL calls into JSON about creations as the calling player may see them. AddTo and
 * AddPersistedTo register the operations; a handler looks up one creation through Find or picks a
 * page of them, then writes it with Entry, Card or Reactors, which describe people through Player.
 * Positions in lists travel as text: Cursor reads what the client sends back, and the paging
 * methods write the next position, or null at the end.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Answers GraphQL queries about creations. If the sender may not see a creation, the answer is the same as if it did not exist.</summary>
internal sealed class CreationQueries(Backend backend, Levels levels, CompetitionCalendar competitions)
{
    private const int LargestPage = 100;
    private const int EntriesOnAPage = 50;

    private static readonly TimeSpan Week = TimeSpan.FromDays(7);

    /// <summary>
    /// The page is null when the client sends none, and for Top it then becomes 1. Any timeScope
    /// other than exactly WEEKLY counts from the Unix epoch, which means all time.
    /// </summary>
    public Operations AddTo(Operations operations) => operations
        .Add("GetUgcById", Access.Player, call => new JObject { ["ugc"] = Find(call) is { } creation ? Entry(call.Http, creation) : null })
        .Add("GetUserUGCs", Access.Player, call => Page(call, "recentUgcsByProfile", (lists, page) => lists.Recent(page, call.Text("profileId"))))
        .Add("GetMyFriendsUGCs", Access.Player, call => Page(call, "recentUgcsByFriends", (lists, page) => lists.Recent(page, ofFriends: true)))
        .Add("GetRecentUGCs", Access.Player, call => Page(call, "recentUgcs", (lists, page) => lists.Recent(page)))
        .Add("GetCompetitionUGCs", Access.Player, CompetitionEntriesPage)
        .Add("GetTopUGCs", Access.Player, call => Page(call, "topUgcs", (lists, page) =>
            lists.Top(page ?? 1, call.Text("timeScope") == "WEEKLY" ? backend.Clock.Now - Week : DateTimeOffset.UnixEpoch)));

    public Operations AddPersistedTo(Operations operations) => operations
        .Add("GetUgcInfo", Access.Player, call => ById(call, Card))
        .Add("GetUgcReactors", Access.Player, call => ById(call, Reactors));

    /// <summary>
    /// FindVisible returns the creation as SeenBy the caller, so everything written from it shows
    /// the caller's view and not simply the stored row.
    /// </summary>
    private static Creation? Find(GraphQlCall call) => CreationStore.FindVisible(call.Http.Db, call.Text("ugcId"), call.Http.Player.ProfileId);

    private static JObject ById(GraphQlCall call, Func<GraphQlCall, Creation, JObject> write) =>
        new() { ["ugcs"] = new JObject { ["byId"] = Find(call) is { } creation ? write(call, creation) : null } };

    /// <summary>
    /// No text means the start of the list and gives null. Otherwise only a whole number above zero
    /// passes: "50" gives 50, while "0", "-1" and "abc" are refused, so callers need not handle
    /// negative positions.
    /// </summary>
    private static int? Cursor(string? text) => string.IsNullOrEmpty(text) ? null
        : int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0 ? number
        : throw Refusal.BadRequest("invalidPage");

    private JObject Page(GraphQlCall call, string field, Func<CreationLists, int?, CreationPage> choose)
    {
        // The size is forced into the range from 1 to 100, so 0 becomes 1 and 500 becomes 100
        // instead of an error.
        var size = Math.Clamp(call.Number("pageSize"), 1, LargestPage);
        var page = choose(new CreationLists(call.Http.Db, call.Http.Player.ProfileId, call.TextOrNull("contentType") ?? "", size), Cursor(call.TextOrNull("page")));
        return new JObject
        {
            [field] = new JObject
            {
                ["nextPage"] = page.Next?.ToString(CultureInfo.InvariantCulture),
                ["entries"] = new JArray(page.Creations.Select(creation => Entry(call.Http, creation))),
            },
        };
    }

    /// <summary>
    /// A page of the entries in a competition, the newest first. Players who have blocked each other do not see each other's entries.
    /// </summary>
    private JObject CompetitionEntriesPage(GraphQlCall call)
    {
        // Here the cursor is the number of entries to skip, not the number of a page.
        var (db, own, start) = (call.Http.Db, call.Http.Player.ProfileId, Cursor(call.TextOrNull("pageCursor")) ?? 0);
        var competition = competitions.Find(call.Text("competitionId")) ?? throw Refusal.NotFound("competitionNotFound");
        var all = CompetitionEntries.Of(db, competition, own).Where(entry => !Friendships.IsBlocked(db, entry.Owner, own)).Reverse().ToList();
        // Entries that FindVisible turns down are dropped after the page is cut, so a page can
        // hold fewer than 50 while the positions stay right. With 120 entries the pages start at
        // 0, 50 and 100, and the last has no nextPage because 150 is not below 120.
        var shown = all.Skip(start).Take(EntriesOnAPage).Select(entry => CreationStore.FindVisible(db, entry.CreationId, own)).OfType<Creation>();
        return new JObject
        {
            ["competitionUgcs"] = new JObject
            {
                ["ugcs"] = new JObject
                {
                    ["nextPage"] = start + EntriesOnAPage < all.Count ? (start + EntriesOnAPage).ToString(CultureInfo.InvariantCulture) : null,
                    ["entries"] = new JArray(shown.Select(creation => Entry(call.Http, creation))),
                },
            },
        };
    }

    private JObject Entry(Call call, Creation creation)
    {
        var entry = creation.ToListEntry();
        entry["commentCount"] = Comments.Count(call.Db, new CommentThread(CommentThread.OfCreation, creation.Id), call.Player.ProfileId);
        entry["views"] = ProfileViews.Count(call.Db, creation.Id);
        entry["reactions"] = ProfileReactions.Of(call, creation.Id);
        entry["profile"] = Player(call.Db, creation.Owner);
        return entry;
    }

    private JObject Card(GraphQlCall call, Creation creation) => new()
    {
        ["id"] = creation.Id,
        ["title"] = creation.Title,
        ["type"] = creation.Type,
        ["lastEdited"] = creation.Edited.UtcDateTime,
        ["owner"] = Player(call.Http.Db, creation.Owner),
        ["resource"] = creation.ResourceId(call.Text("ResourceType")),
        ["reactions"] = ProfileReactions.Of(call.Http, creation.Id),
    };

    private JObject Reactors(GraphQlCall call, Creation creation)
    {
        // The paging values sit in the nested pageInput, so a copy of the call with that object as
        // its variables lets the usual readers find them.
        var input = call with { Variables = Call.Optional(call.Variables["pageInput"]) ?? [] };
        var (start, size) = (Cursor(input.TextOrNull("after")) ?? 0, Math.Clamp(input.Number("first"), 1, LargestPage));
        var all = ProfileReactions.ReactorsOf(call.Http.Db, creation.Id);
        // Subtracting keeps a huge cursor from overflowing, as start + size could. With 250
        // reactors and a size of 100, a start of 100 gives 150 > 100 and the next page 200; for a
        // start of 200, 150 > 200 is false and the list ends.
        var hasMore = all.Count - size > start;
        return new JObject
        {
            ["reactors"] = new JObject
            {
                ["nodes"] = new JArray(all.Skip(start).Take(size).Select(id => Player(call.Http.Db, id))),
                ["pageInfo"] = new JObject { ["hasNextPage"] = hasMore, ["nextPage"] = hasMore ? (start + size).ToString(CultureInfo.InvariantCulture) : null },
            },
        };
    }

    public JObject Player(Transaction db, string profileId)
    {
        var profile = Profiles.Get(db, profileId);
        return new JObject
        {
            ["id"] = profile.Id,
            ["name"] = profile.Name,
            ["culture"] = profile.Culture,
            ["level"] = levels.ExperienceOf(db, profileId)["level"],
            ["avatar"] = Avatars.Of(db, profileId, backend.Settings.GameId),
            ["membership"] = new JObject
            {
                ["isVip"] = Memberships.IsVip(db, profileId, backend.Clock.Now),
                ["lastTierExpiry"] = Memberships.Expiry(db, profileId)?.UtcDateTime,
            },
        };
    }
}
