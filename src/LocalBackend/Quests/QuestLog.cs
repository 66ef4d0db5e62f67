using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>The quests of one player as they stand now. Changes are stored at once.</summary>
internal sealed class QuestLog
{
    public const string Inactive = "Inactive";
    public const string Active = "Active";
    public const string Awarded = "Awarded";

    private readonly Transaction db;
    private readonly string profileId;
    private readonly long today;
    private readonly int dayOfMonth;
    private readonly int month;
    private readonly Dictionary<string, QuestRecord> records;

    public QuestLog(Transaction db, string profileId, DateTimeOffset now)
    {
        (this.db, this.profileId) = (db, profileId);
        today = now.ToUnixTimeSeconds() / TimeSpan.SecondsPerDay;
        (dayOfMonth, month) = (now.Day, now.Year * 12 + now.Month);
        records = db.All(
            $"select quest_id, state, progress, day, place from quests where profile_id = {profileId}",
            row => (Id: row.GetString(0), Record: new QuestRecord(row.GetString(1), row.GetInt32(2), row.GetInt64(3), row.GetInt32(4))))
            .ToDictionary(entry => entry.Id, entry => entry.Record);
    }

    /// <summary>The quests as they stood at the end of the player's last day before this one; null on his first.</summary>
    public static QuestLog? OfLastDay(Transaction db, string profileId, DateTimeOffset now)
    {
        var yesterday = now.ToUnixTimeSeconds() / TimeSpan.SecondsPerDay - 1;
        var days = db.All($"select day from quests where profile_id = {profileId} and day between 1 and {yesterday} order by day desc limit 1", row => row.GetInt64(0));
        return days is [var day] ? new QuestLog(db, profileId, DateTimeOffset.UnixEpoch.AddDays(day)) : null;
    }

    public string StateOf(QuestDefinition quest) => Find(quest).State;

    public int ProgressOf(QuestDefinition quest) => quest.Parts.Length > 0 ? PartsOf(quest).Count(IsFinished) : Find(quest).Progress;

    public bool IsFinished(QuestDefinition quest) => StateOf(quest) == Awarded || (quest.Target > 0 && ProgressOf(quest) == quest.Target);

    /// <summary>Whether the player has the quest at all, in whatever state.</summary>
    public bool Has(QuestDefinition quest) =>
        dayOfMonth >= quest.FromDay
        && quest.IsOpen(id => records.GetValueOrDefault(id) is { State: Awarded } record && record.Day == DayOf(quest))
        && quest.Parent switch
        {
            { Chosen: > 0 } => IsOfToday(quest),
            { IsSeasonal: true } parent => Has(parent) && StateOf(parent) != Inactive,
            _ => true,
        };

    /// <summary>The parts that the player has. Random ones are chosen when they are first asked for on a day.</summary>
    public IEnumerable<QuestDefinition> PartsOf(QuestDefinition quest)
    {
        var parts = quest.Parts.Where(Has);
        return quest.Chosen > 0 ? parts.OrderBy(part => records[part.Id].Place) : parts;
    }

    /// <summary>Gives the player the random goals of a new day, those first that he has not seen for longest.</summary>
    public void ChooseGoals(QuestDefinition parent, Predicate<QuestDefinition> suits)
    {
        if (parent.Parts.Any(IsOfToday))
            return;

        db.Execute($"delete from quest_steps where profile_id = {profileId} and day between 1 and {today - 1}");
        foreach (var (place, goal) in Candidates(parent, suits).Take(parent.Chosen).Index().ToList())
            Store(goal, new QuestRecord(Active, 0, today, place + 1));
    }

    /// <summary>Puts another goal into the place of one; null when there is none left.</summary>
    public QuestDefinition? Swap(QuestDefinition goal, Predicate<QuestDefinition> suits)
    {
        if (Candidates(goal.Parent!, suits).FirstOrDefault() is not { } other)
            return null;

        Store(other, records[goal.Id] with { Progress = 0 });
        Store(goal, records[goal.Id] with { Place = 0 });
        return other;
    }

    public void SetState(QuestDefinition quest, string state) => Store(quest, Find(quest) with { State = state });

    /// <summary>Adds steps, as far as the target, unless nothing is left to do or the occasion has counted before.</summary>
    public bool Advance(QuestDefinition quest, string? occasion, int steps)
    {
        var record = Find(quest);
        if (!Has(quest) || record.State == Awarded || (record.State == Inactive && !quest.CountsAhead) || quest.Parts.Length > 0 || record.Progress >= quest.Target)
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

    private bool IsOfToday(QuestDefinition quest) => records.GetValueOrDefault(quest.Id) is { Place: > 0 } record && record.Day == today;

    /// <summary>A goal that was swapped away stays away until the next day.</summary>
    private IEnumerable<QuestDefinition> Candidates(QuestDefinition parent, Predicate<QuestDefinition> suits)
    {
        var goals = Array.FindAll(parent.Parts, goal => records.GetValueOrDefault(goal.Id)?.Day != today && suits(goal));
        Random.Shared.Shuffle(goals);
        return goals.OrderBy(goal => records.GetValueOrDefault(goal.Id)?.Day ?? 0);
    }

    private QuestRecord Find(QuestDefinition quest)
    {
        var day = DayOf(quest);
        return records.GetValueOrDefault(quest.Id) is { } record && record.Day == day
            ? record
            : new QuestRecord(quest.BeginsActive ? Active : Inactive, 0, day, 0);
    }

    /// <summary>Months count below zero, where no day is.</summary>
    private long DayOf(QuestDefinition quest) => quest.IsDaily ? today : quest.IsSeasonal ? -month : 0;

    private void Store(QuestDefinition quest, QuestRecord record)
    {
        records[quest.Id] = record;
        db.Execute($"insert or replace into quests values ({profileId}, {quest.Id}, {record.Day}, {record.Place}, {record.State}, {record.Progress})");
    }
}
