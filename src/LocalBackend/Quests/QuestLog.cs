using LocalBackend.Account;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>The quests of one player at a given time. Changes are stored at once.</summary>
internal sealed class QuestLog
{
    public const string Inactive = "Inactive";
    public const string Active = "Active";
    public const string Awarded = "Awarded";

    private const int MonthsInYear = 12;
    private const int DaysOfWhoComesOften = 4;

    private static readonly TimeSpan Week = TimeSpan.FromDays(7);

    private readonly Transaction db;
    private readonly string profileId;
    private readonly DateTimeOffset now;
    private readonly long today;
    private readonly Dictionary<string, QuestRecord> records;
    private bool? isRegistered;
    private bool? comesOften;

    public QuestLog(Transaction db, string profileId, DateTimeOffset now)
    {
        this.db = db;
        this.profileId = profileId;
        this.now = now;
        today = DayOf(now);
        records = db.All(
            $"select quest_id, state, progress, day, place from quests where profile_id = {profileId} and day in (0, {today}, {MonthOf(now)})",
            row => (Id: row.GetString(0), Record: new QuestRecord(row.GetString(1), row.GetInt32(2), row.GetInt64(3), row.GetInt32(4))))
            .ToDictionary(entry => entry.Id, entry => entry.Record);
    }

    /// <summary>
    /// Number of the day or month to which a quest belongs; 0 for a permanent quest. Months are negative, so that they differ from days.
    /// </summary>
    public static long PeriodOf(QuestDefinition quest, DateTimeOffset time) => quest.IsDaily ? DayOf(time) : quest.IsSeasonal ? MonthOf(time) : 0;

    /// <summary>Whether the player has done anything for the month's story.</summary>
    public bool HasBegunMonth => records.Values.Any(record => record.Day == MonthOf(now));

    /// <summary>Whether the player was here on most of the last six days.</summary>
    private bool ComesOften => comesOften ??= DaysBetween(db, profileId, now - Week, now).Count >= DaysOfWhoComesOften;

    private bool IsRegistered => isRegistered ??= LegalState.IsRegistered(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)!, now);

    /// <summary>Ids of the season quests that the player has finished in earlier months.</summary>
    private HashSet<string> KnownStories => field ??= [.. db.All($"select quest_id from known_stories where profile_id = {profileId} and month <> {MonthOf(now)}", row => row.GetString(0))];

    /// <summary>The days on which a player has had goals, between the days of these times.</summary>
    public static IReadOnlyList<DateTimeOffset> DaysBetween(Transaction db, string profileId, DateTimeOffset start, DateTimeOffset end) => db.All(
        $"select distinct day from quests where profile_id = {profileId} and day > {DayOf(start)} and day < {DayOf(end)} order by day",
        row => DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(0) * TimeSpan.SecondsPerDay));

    /// <summary>The last moments of all months in which a player has had quests of a season.</summary>
    public static IReadOnlyList<DateTimeOffset> Months(Transaction db, string profileId) => db.All(
        $"select distinct day from quests where profile_id = {profileId} and day < 0 order by day desc",
        row => DateTimeOffset.MinValue.AddMonths((int)-row.GetInt64(0) - MonthsInYear).AddSeconds(-1));

    public string StateOf(QuestDefinition quest) => Find(quest).State;

    public int ProgressOf(QuestDefinition quest) => quest.Parts.Length > 0 ? PartsOf(quest).Count(IsFinished) : Find(quest).Progress;

    public bool IsFinished(QuestDefinition quest) => StateOf(quest) == Awarded || (quest.Target > 0 && IsAllDone(quest));

    /// <summary>Whether nothing is left to do, apart from parts that rest until the player is registered.</summary>
    public bool IsAllDone(QuestDefinition quest) =>
        ProgressOf(quest) + (IsRegistered ? 0 : quest.Parts.Count(part => part.Rests && !IsFinished(part))) == quest.Target;

    /// <summary>Whether the quest is available to the player, in any state. A goal of the day that was given to him stays his.</summary>
    public bool Has(QuestDefinition quest) =>
        quest.IsOpen(id => records.GetValueOrDefault(id)?.State == Awarded)
        && IsDue(quest)
        && (!quest.IsForRegistered || quest.IsDaily || IsRegistered)
        && (quest.FormerId is not { } former || KnownStories.Contains(former))
        && (!quest.IsForParticipants || quest.Season!.Quests.SelectMany(other => other.WithParts).Any(HasBegun));

    /// <summary>The available parts of a quest. Random parts come in their order for the day.</summary>
    public IEnumerable<QuestDefinition> PartsOf(QuestDefinition quest)
    {
        var parts = quest.Parts.Where(Has);
        return quest.Chosen > 0 ? parts.OrderBy(part => records[part.Id].Place) : parts;
    }

    /// <summary>Chooses the random goals of a new day, unless that has been done.</summary>
    public void ChooseGoals(QuestDefinition parent, Predicate<QuestDefinition> suits)
    {
        if (parent.Parts.Any(IsOfToday))
            return;

        db.Execute($"delete from quest_steps where profile_id = {profileId} and day between 1 and {today - 1}");
        foreach (var (place, goal) in Candidates(parent, suits).Take(parent.Chosen).Index().ToList())
            Store(goal, new QuestRecord(Active, 0, today, place + 1));
    }

    /// <summary>Replaces a goal by another one. Returns null if no other is left.</summary>
    public QuestDefinition? Swap(QuestDefinition goal, Predicate<QuestDefinition> suits)
    {
        if (Candidates(goal.Parent!, suits).FirstOrDefault() is not { } other)
            return null;

        Store(other, records[goal.Id] with { Progress = 0 });
        Store(goal, records[goal.Id] with { Place = 0 });
        return other;
    }

    public void SetState(QuestDefinition quest, string state)
    {
        Store(quest, Find(quest) with { State = state });
        if (quest.IsSeasonal && state == Awarded)
            db.Execute($"insert or ignore into known_stories values ({profileId}, {quest.Id}, {PeriodOf(quest, now)})");
    }

    /// <summary>Whether an occasion has already counted for a quest.</summary>
    public bool HasCounted(QuestDefinition quest, string occasion) =>
        db.Number($"select count(*) from quest_steps where profile_id = {profileId} and quest_id = {quest.Id} and day = {Find(quest).Day} and occasion = {occasion}") > 0;

    /// <summary>Adds steps up to the target. Returns false if the quest is closed or complete, or if the occasion has already counted.</summary>
    public bool Advance(QuestDefinition quest, string? occasion, int steps)
    {
        var record = Find(quest);
        var isOpen = quest.CountsAhead ? IsDue(quest) : Has(quest) && record.State != Inactive;
        if (!isOpen || record.State == Awarded || quest.Parts.Length > 0 || record.Progress >= quest.Target)
            return false;
        if (occasion is not null && db.Execute($"insert or ignore into quest_steps values ({profileId}, {quest.Id}, {record.Day}, {occasion})") == 0)
            return false;

        Store(quest, record with { Progress = Math.Min(record.Progress + steps, quest.Target) });
        return true;
    }

    public JObject ToJson(QuestDefinition quest) => new()
    {
        ["definitionId"] = quest.Id,
        ["state"] = StateOf(quest),
        ["progress"] = ProgressOf(quest),
        ["children"] = new JArray(PartsOf(quest).Select(ToJson)),
    };

    /// <summary>
    /// Whether the quest's day has come. It does not matter whether a required quest is finished. In the last week of a month, players who do not come
    /// often get everything at once, because they may not be here again before the month ends.
    /// </summary>
    public bool IsDue(QuestDefinition quest) =>
        (now.Day >= quest.FromDay || ((now + Week).Month != now.Month && !ComesOften))
        && quest.Parent switch
        {
            { Chosen: > 0 } => IsOfToday(quest),
            { IsSeasonal: true } parent => Has(parent) && StateOf(parent) != Inactive,
            _ => true,
        };

    private static long DayOf(DateTimeOffset time) => time.ToUnixTimeSeconds() / TimeSpan.SecondsPerDay;

    private static long MonthOf(DateTimeOffset time) => -(time.Year * MonthsInYear + time.Month);

    /// <summary>
    /// Whether the player has made progress in the quest or accepted it. A quest that is active from the start proves nothing, nor does progress
    /// that counts before the quest is accepted.
    /// </summary>
    private bool HasBegun(QuestDefinition quest) =>
        records.GetValueOrDefault(quest.Id) is { } record && ((record.Progress > 0 && !quest.CountsAhead) || (!quest.BeginsActive && record.State != Inactive));

    private bool IsOfToday(QuestDefinition quest) => records.GetValueOrDefault(quest.Id) is { Place: > 0 };

    /// <summary>
    /// Possible goals in random order, beginning with those that the player has not had for longest. Goals of different days are
    /// mixed, so that an old day does not come back as a whole. A goal that was replaced does not come back on the same day.
    /// </summary>
    private IEnumerable<QuestDefinition> Candidates(QuestDefinition parent, Predicate<QuestDefinition> suits)
    {
        var lastSeen = db.All(
            $"select quest_id, max(day) from quests where profile_id = {profileId} and day between 1 and {today} group by quest_id",
            row => (Id: row.GetString(0), Day: row.GetInt64(1))).ToDictionary(quest => quest.Id, quest => quest.Day);
        var goals = Array.FindAll(parent.Parts, goal => !records.ContainsKey(goal.Id) && suits(goal));
        Random.Shared.Shuffle(goals);
        return goals.OrderBy(goal => lastSeen.GetValueOrDefault(goal.Id)).Take(parent.Chosen * 2)
            .GroupBy(goal => lastSeen.GetValueOrDefault(goal.Id)).SelectMany(day => day.Index()).OrderBy(goal => goal.Index).Select(goal => goal.Item);
    }

    private QuestRecord Find(QuestDefinition quest) =>
        records.GetValueOrDefault(quest.Id) ?? new QuestRecord(quest.BeginsActive ? Active : Inactive, 0, PeriodOf(quest, now), 0);

    private void Store(QuestDefinition quest, QuestRecord record)
    {
        records[quest.Id] = record;
        db.Execute($"insert or replace into quests values ({profileId}, {quest.Id}, {record.Day}, {record.Place}, {record.State}, {record.Progress})");
    }
}
