using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>Counts what players do for their quests and pays each quest once, always in the transaction of the cause.</summary>
internal sealed class QuestBook(Backend backend)
{
    private readonly List<QuestDefinition> quests =
    [
        .. backend.Content.Json("seed/quests.json", new JObject()).Properties().SelectMany(type => type.Value.Cast<JObject>().Select(seed => new QuestDefinition(seed, type.Name))),
        .. backend.Seasons.All.SelectMany(season => season.Quests),
    ];

    private readonly Levels levels = new(backend.Content);
    private readonly LevelGates gates = new(backend.Content);

    private DateTimeOffset EndOfLastMonth => backend.Clock.Month.Start.AddSeconds(-1);

    private IEnumerable<QuestDefinition> All => quests.SelectMany(quest => quest.WithParts);

    /// <summary>Of a season's quests those of the player's.</summary>
    public IEnumerable<QuestDefinition> OfTypes(Transaction db, string profileId, IEnumerable<string> types)
    {
        var season = backend.SeasonCurrency.SeasonOf(db, profileId);
        return quests.Where(quest => types.Contains(quest.Type) && (quest.Season is null || quest.Season == season));
    }

    /// <summary>One that the player may have now, or in the season that has just ended: who had begun its story may still be in it.</summary>
    public QuestDefinition? Find(string questId) => All.FirstOrDefault(quest => quest.Id == questId && (IsOfNow(quest) || quest.Season == backend.Seasons.At(EndOfLastMonth)));

    public bool IsOfNow(QuestDefinition quest) => quest.Season is null || quest.Season == backend.Seasons.Now;

    /// <summary>The player's quests, with the random goals of today.</summary>
    public QuestLog Open(Transaction db, string profileId)
    {
        var log = new QuestLog(db, profileId, backend.Clock.Now);
        foreach (var parent in quests.Where(quest => quest.Chosen > 0))
            log.ChooseGoals(parent, Suits(db, profileId));
        return log;
    }

    /// <summary>Tells which goals the player can do.</summary>
    public Predicate<QuestDefinition> Suits(Transaction db, string profileId)
    {
        var level = levels.LevelOf(db, profileId);
        var isRegistered = LegalState.IsRegistered(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)!, backend.Clock.Now);
        return goal => gates.LevelOf(goal.FromLevel) <= level && (isRegistered || !goal.IsForRegistered) && MissingHearts(db, profileId, goal) == 0;
    }

    /// <summary>Begins a quest. Whoever has loved all that there is has done what it asks for.</summary>
    public static void Accept(Transaction db, string profileId, QuestLog log, QuestDefinition quest)
    {
        log.SetState(quest, QuestLog.Active);
        if (MissingHearts(db, profileId, quest) is > 0 and var missing)
            log.Advance(quest, occasion: null, missing);
    }

    /// <summary>The same as it was when the quest could last be had.</summary>
    public QuestLog Open(Transaction db, string profileId, QuestDefinition quest) =>
        IsOfNow(quest) ? Open(db, profileId) : new QuestLog(db, profileId, EndOfLastMonth);

    /// <summary>Counts what a player has done for all his quests that ask for it.</summary>
    /// <param name="change">The deed.</param>
    /// <param name="profileId">Who did it.</param>
    /// <param name="deed">What the seed calls it.</param>
    /// <param name="occasion">Counts once, such as the id of a creation that was loved; null for what counts each time.</param>
    /// <param name="steps">How many steps it is worth.</param>
    public void Count(IChange change, string profileId, string deed, string? occasion = null, int steps = 1)
    {
        var log = Open(change.Db, profileId);
        foreach (var quest in All.Where(quest => quest.Deeds.Contains(deed) && IsOfNow(quest) && Advance(change, profileId, log, quest, occasion, steps) && log.Has(quest)))
            Tell(change, profileId, log, quest);
    }

    /// <summary>Adds steps and tells the player of the quest to which a finished one belongs.</summary>
    public static bool Advance(IChange change, string profileId, QuestLog log, QuestDefinition quest, string? occasion = null, int steps = 1)
    {
        if (!log.Advance(quest, occasion, steps))
            return false;

        if (!log.IsFinished(quest))
            return true;

        // Nobody can claim nothing.
        if (!quest.HasReward)
            log.SetState(quest, QuestLog.Awarded);
        if (quest.Parent is { } parent)
            Tell(change, profileId, log, parent);
        return true;
    }

    public void Award(IChange change, string profileId, QuestLog log, QuestDefinition quest)
    {
        log.SetState(quest, QuestLog.Awarded);
        backend.Grants.Credit(change, profileId, IsOfNow(quest) ? quest.Amounts : SeasonCurrency.AfterSeason(quest.Amounts));
        backend.Collects.AddItems(change, profileId, quest.Id + "_quest_reward", quest.Items);
        if (quest.Achievement is { } achievement)
            change.Db.Execute($"insert or ignore into achievements (profile_id, id, achieved) values ({profileId}, {achievement}, {backend.Clock.Now})");
        if (quest.Parent is { } parent)
            Tell(change, profileId, log, parent);
    }

    /// <summary>Closes the quests whose day or month has ended since the player was last here, and gives what he had finished without claiming it.</summary>
    public IEnumerable<Leftover> TakeUnclaimed(Transaction db, string profileId, DateTimeOffset lastSeen, DateTimeOffset now)
    {
        // Whoever played on over midnight has done something on days on which he did not come.
        foreach (var day in QuestLog.DaysBetween(db, profileId, lastSeen, now).Prepend(lastSeen))
        {
            var log = new QuestLog(db, profileId, day);
            foreach (var quest in All.Where(quest => quest.HasReward && QuestLog.PeriodOf(quest, day) != QuestLog.PeriodOf(quest, now)))
            {
                if (log.StateOf(quest) == QuestLog.Awarded || !log.IsFinished(quest) || !log.Has(quest))
                    continue;

                log.SetState(quest, QuestLog.Awarded);
                yield return new Leftover("unclaimed_goals", quest.Amounts, quest.Items);
            }
        }
    }

    public IEnumerable<QuestDefinition> UnlockedBy(QuestDefinition quest) =>
        All.Where(other => other.Requires(quest.Id) || (quest.IsSeasonal && other.Parent == quest));

    /// <summary>How many more creations a quest asks to love than are left for the player.</summary>
    private static int MissingHearts(Transaction db, string profileId, QuestDefinition quest) =>
        quest.TypesToLove is { Count: > 0 } types ? Math.Max(0, quest.Target - types.Sum(type => CreationLists.CountUnloved(db, profileId, type))) : 0;

    private static void Tell(IChange change, string profileId, QuestLog log, QuestDefinition quest) =>
        change.Notify(profileId, PresenceNews.QuestProgressed, new JObject { ["questId"] = quest.Id, ["totalProgress"] = log.ProgressOf(quest) });
}
