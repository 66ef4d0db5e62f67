using System.Globalization;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Rewards;
using LocalBackend.Rooms;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Lets residents look at the public works of players. Each visitor leaves a heart, and one of them writes a comment. The visits are for players
/// who would otherwise be alone; the more hearts a work gets from others, the fewer residents come.
/// </summary>
internal sealed class ResidentVisits
{
    /// <summary>Largest number of residents who visit one work.</summary>
    public const int MostToAWork = 4;

    private const int MostADay = 6;
    private const int FewestToAWork = 2;

    /// <summary>Lowest number that a comment may mention, since comments are written in the plural: "three stickers", "five seconds".</summary>
    private const int LeastNumber = 3;

    private const string Visit = "visited by residents";
    private const string Said = "said by residents";
    private const string Home = CreationTexts.Home;

    private static readonly TimeSpan UntilFirst = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan UntilSecond = TimeSpan.FromHours(3);
    private static readonly TimeSpan UntilOnlyOne = TimeSpan.FromDays(1);
    private static readonly TimeSpan Between = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    private readonly Lock gate = new();
    private readonly Backend backend;
    private readonly Dictionary<string, JObject> visitors;
    private readonly Timer timer;
    private DateTimeOffset nextRound;

    public ResidentVisits(Backend backend)
    {
        this.backend = backend;
        visitors = backend.Settings.HasResidents
            ? backend.Content.Json("seed/creations/comments.json", new JArray()).Cast<JObject>().ToDictionary(visitor => (string)visitor["name"]!)
            : [];
        timer = backend.AddWorker("The visits of residents", () =>
        {
            LookAround();
            Begin();
        });
    }

    /// <summary>Lets residents look around from now on. The next look begins only after the last has ended, however long reading a work takes.</summary>
    public void Begin()
    {
        if (visitors.Count > 0)
            timer.Change(BetweenLooks, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Makes the visits that are due, once a minute.</summary>
    public void LookAround()
    {
        lock (gate)
        {
            var now = backend.Clock.Now;
            if (now < nextRound)
                return;

            nextRound = now.AddMinutes(1);
            MakeVisits(now);
        }
    }

    private void MakeVisits(DateTimeOffset now)
    {
        var (owners, isAlone) = backend.Database.Run(db => (FindOwners(db, now), CalendarBook.PlayersSince(db, now.AddDays(-7)) <= Company.MostPlayers));

        // Each player is looked at by himself, so that nobody waits for all.
        foreach (var visit in owners.Select(owner => backend.Database.Run(db => FindDue(db, owner, isAlone, now))).OfType<DueVisit>())
        {
            // Reading a player's work may take long, so it happens while others use the database.
            var things = visit.File is null ? null : CreationRecord.Read(visit.File)?.Things ?? [];
            Change.Run(backend, change => Love(change, visit, things, now));
        }
    }

    /// <summary>
    /// The players whom residents may visit now. Whoever is offline gets no visits, because he would not hear of a comment later, and whoever had one in
    /// the last minutes has to wait.
    /// </summary>
    private List<string> FindOwners(Transaction db, DateTimeOffset now)
    {
        var visited = db.All(
            $"select distinct owner from residents cross join reactions using (profile_id) cross join creations on id = creation_id where given > {now - Between}",
            row => row.GetString(0));
        return db.All($"select id from profiles where id not in (select profile_id from residents)", row => row.GetString(0))
            .FindAll(player => backend.Notifications.IsOnline(player) && !visited.Contains(player) && Period.Day(now).Count(db, player, Visit) < MostADay);
    }

    /// <summary>
    /// The visit to a player's works that is due now. The newest work comes first; older ones get visits when it needs none.
    /// </summary>
    private DueVisit? FindDue(Transaction db, string owner, bool isAlone, DateTimeOffset now)
    {
        var neighbours = backend.Residents.NeighboursOf(db, owner);
        var friends = Friendships.FriendsOf(db, owner).Intersect(neighbours.Select(neighbour => neighbour.ProfileId)).ToHashSet();
        foreach (var work in WorksOf(db, owner, isAlone ? MostToAWork : 1))
        {
            var most = isAlone ? Math.Max(FewestToAWork + CompetitionEntries.Lot(work.Id, MostToAWork - FewestToAWork + 1), Math.Min(friends.Count, MostToAWork)) : 1;
            var wait = isAlone ? UntilFirst + work.Hearts * work.Hearts * UntilSecond : UntilOnlyOne;
            if (work.Hearts >= most || now < work.Shown + wait || FindVisitors(db, work.Id, work.Type, work.Since, neighbours, friends).Take(most - work.Hearts).ToList() is not [_, ..] coming)
                continue;

            var isCommented = db.Number($"""
                select count(*) from comments where entity_type = {CommentThread.OfCreation} and thread_id = {work.Id} and created >= {work.Since}
                    and author in (select profile_id from residents)
                """) > 0;
            return new DueVisit(work.Id, work.Since, coming, isCommented ? null : CreationStore.RecordFile(db, work.Id) ?? []);
        }

        return null;
    }

    /// <summary>
    /// A player's public works with their hearts, if these are fewer than a number. A home that is saved on a later day counts as new, and only hearts since
    /// then count.
    /// </summary>
    private static List<(string Id, string Type, DateTimeOffset Shown, DateTimeOffset Since, int Hearts)> WorksOf(Transaction db, string owner, int most) => db.All(
        $"""
        with works as (
            select id, type, case type when {Home} then edited else coalesce(published, added) end as shown from creations
            where owner = {owner} and type in ('ArtBooks', 'Looks', 'Movies', {Home}) and privacy_status = 'Public' and (hearts < {most} or type = {Home})
                and not exists (select 1 from hidden_creations where hidden_creations.id = creations.id)
        ), times as (
            select id, type, shown, coalesce((select published from publications where creation_id = works.id), shown) as since from works
        )
        select id, type, shown, since, (select count(*) from reactions where creation_id = id and profile_id <> {owner} and given >= since) from times
        order by shown desc
        """,
        row => (row.GetString(0), row.GetString(1), row.Time(2), row.Time(3), row.GetInt32(4)));

    /// <summary>The residents who have not visited the work since it became new: first those who appear in it, then friends, then those who like such works.</summary>
    private IEnumerable<Resident> FindVisitors(Transaction db, string work, string type, DateTimeOffset since, IEnumerable<Resident> neighbours, HashSet<string> friends)
    {
        var cast = CastOf(db, work);
        var lovers = db.All($"select profile_id from reactions where creation_id = {work} and given >= {since}", row => row.GetString(0));
        return neighbours.ExceptBy(lovers, neighbour => neighbour.ProfileId)
            .Select(neighbour => (Neighbour: neighbour, Rank: cast.Contains(neighbour.ProfileId) ? 0 : friends.Contains(neighbour.ProfileId) ? 1 : Likes(neighbour, type) ? 2 : 3))
            .Where(one => one.Rank < 3).OrderBy(one => one.Rank).ThenBy(one => CompetitionEntries.Lot(work + since.ToUnixTimeSeconds() + one.Neighbour.Name, int.MaxValue))
            .Select(one => one.Neighbour);
    }

    private bool Likes(Resident neighbour, string type) => visitors.GetValueOrDefault(neighbour.Name)?["likes"]!.Values<string>().Contains(type) == true;

    private static List<string> CastOf(Transaction db, string work) => db.All($"select profile_id from appearances where creation_id = {work}", row => row.GetString(0));

    /// <param name="change">The transaction for the visit.</param>
    /// <param name="visit">The visit. Its work may have been deleted in the meantime.</param>
    /// <param name="things">Everything that the work shows; null if the visitor writes no comment.</param>
    /// <param name="now">Time of the visit.</param>
    private void Love(IChange change, DueVisit visit, IReadOnlyList<ShownItem>? things, DateTimeOffset now)
    {
        var (db, work) = (change.Db, visit.Work);
        if (CreationStore.Find(db, work) is not { } creation)
            return;

        var words = things is null ? null : FindWords(db, creation, visit.Coming, things);
        var visitor = words?.Visitor ?? visit.Coming[0];
        if (!CreationStore.IsVisible(db, creation, visitor.ProfileId))
            return;

        var wasHere = db.Execute($"delete from reactions where creation_id = {work} and profile_id = {visitor.ProfileId} and given < {visit.Since}") > 0;
        if (db.Execute($"insert or ignore into reactions values ({work}, {visitor.ProfileId}, {ProfileReactions.LoveIt}, {now})") == 0)
            return;

        db.Execute($"insert or ignore into views values ({work}, {visitor.ProfileId})");
        Period.Day(now).Take(db, creation.Owner, Visit, MostADay);
        if (!wasHere)
            ProfileReactions.RewardAuthor(backend, change, visitor.ProfileId, creation);
        if (words is not var (_, id, text))
            return;

        db.Execute($"""
            insert or replace into earnings
            select {creation.Owner}, {Said}, {id}, coalesce(max(count), 0) + 1 from earnings where profile_id = {creation.Owner} and reward_id = {Said}
            """);
        CommentNews.Tell(backend, change, Comments.Add(db, new CommentThread(CommentThread.OfCreation, work), visitor.ProfileId, text, now), now);
    }

    /// <summary>
    /// What somebody says about the work, and who: the first comment that the player has never received or, when there is none, the one that he has
    /// received longest ago.
    /// </summary>
    private (Resident Visitor, string Id, string Text)? FindWords(Transaction db, Creation work, IReadOnlyList<Resident> coming, IReadOnlyList<ShownItem> things)
    {
        var read = db.All($"select occasion, count from earnings where profile_id = {work.Owner} and reward_id = {Said}", row => (row.GetString(0), row.GetInt64(1))).ToDictionary();
        return coming.SelectMany(visitor => FindFitting(db, work, visitor, things, read), (visitor, comment) => (visitor, comment.Id, comment.Text))
            .OrderBy(words => read.GetValueOrDefault(words.Id)).Take(1).ToList() is [var first] ? first : null;
    }

    /// <summary>A resident's comments that fit the work, in the order of the seed.</summary>
    private IEnumerable<(string Id, string Text)> FindFitting(
        Transaction db, Creation work, Resident visitor, IReadOnlyList<ShownItem> things, IReadOnlyDictionary<string, long> read)
    {
        var comments = visitors.GetValueOrDefault(visitor.Name)?["comments"]!.Cast<JObject>().ToList() ?? [];
        var (visits, plays, culture) = (1 + comments.Count(comment => read.ContainsKey((string)comment["id"]!)), CastOf(db, work.Id).Contains(visitor.ProfileId), Profiles.Get(db, work.Owner).Culture);
        var numbers = new Dictionary<string, int>
        {
            ["{stickers}"] = things.Count(thing => IsCalled(thing, "sticker")),
            ["{pieces}"] = things.Count(thing => IsCalled(thing, "home")),
            ["{actors}"] = things.Select(thing => thing.Player).OfType<string>().Distinct().Count(),
            ["{seconds}"] = work.Duration,
        };

        return comments
            .Where(comment => ((string?)comment["on"] ?? work.Type) == work.Type)
            .Where(comment => plays || (bool?)comment["role"] != true)
            .Where(comment => visits >= ((int?)comment["visit"] ?? 1))
            .Select(comment => ((string)comment["id"]!, Text: Fill(ResidentWorks.In(culture, comment["text"]!), numbers)))
            .Where(comment => comment.Text is not null).Select(comment => (comment.Item1, comment.Text!));
    }

    private bool IsCalled(ShownItem thing, string tag) => backend.Catalogue.Item(thing.Asset)?.IsCalled(tag) == true;

    /// <summary>Puts numbers into a comment. Returns null if the comment mentions a number that is too low.</summary>
    private static string? Fill(string text, Dictionary<string, int> numbers) =>
        numbers.Any(number => number.Value < LeastNumber && text.Contains(number.Key, StringComparison.Ordinal))
            ? null
            : numbers.Aggregate(text, (filled, number) => filled.Replace(number.Key, number.Value.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal));

    /// <param name="Work">Id of the work.</param>
    /// <param name="Since">When the work became new. Whoever came before may come again.</param>
    /// <param name="Coming">The residents who can still come. The first with something to say does, or else the first.</param>
    /// <param name="File">The work's file, if the visitor may write a comment.</param>
    private sealed record DueVisit(string Work, DateTimeOffset Since, IReadOnlyList<Resident> Coming, byte[]? File);
}
