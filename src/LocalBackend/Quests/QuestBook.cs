using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>Counts the deeds of players for their quests, and pays each quest once. All changes are made in the transaction of the deed.</summary>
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

    /// <summary>Quests of these types. Of the quests of seasons, only those of the player's present season are included.</summary>
    public IEnumerable<QuestDefinition> OfTypes(Transaction db, string profileId, IEnumerable<string> types)
    {
        var season = backend.SeasonCurrency.SeasonOf(db, profileId);
        return quests.Where(quest => types.Contains(quest.Type) && (quest.Season is null || quest.Season == season));
    }

    /// <summary>
    /// Finds a quest of the present season or the last one, in which some players may still be. Quests without a season are always found.
    /// </summary>
    public QuestDefinition? Find(string questId) => All.FirstOrDefault(quest => quest.Id == questId && (IsOfNow(quest) || quest.Season == backend.Seasons.At(EndOfLastMonth)));

    public bool IsOfNow(QuestDefinition quest) => quest.Season is null || quest.Season == backend.Seasons.Now;

    /// <summary>Reads a player's quests. If the day's random goals are not chosen yet, this chooses them.</summary>
    public QuestLog Open(Transaction db, string profileId)
    {
        var log = new QuestLog(db, profileId, backend.Clock.Now);
        foreach (var parent in quests.Where(quest => quest.Chosen > 0))
            log.ChooseGoals(parent, Suits(db, profileId));
        return log;
    }

    /// <summary>Returns a function that says whether the player can reach a goal.</summary>
    public Predicate<QuestDefinition> Suits(Transaction db, string profileId)
    {
        var level = levels.LevelOf(db, profileId);
        var mayWrite = MayWrite(db, profileId);
        return goal => gates.LevelOf(goal.FromLevel) <= level && (mayWrite || !goal.IsForRegistered) && MissingSteps(db, profileId, goal) == 0;
    }

    /// <summary>Whether one of the player's random goals asks for words, which he may no longer write since it was chosen.</summary>
    public bool HasGoalOutOfReach(Transaction db, string profileId)
    {
        var log = Open(db, profileId);
        return quests.Where(quest => quest.Chosen > 0).SelectMany(log.PartsOf).Any(goal => goal.IsForRegistered && !log.IsFinished(goal)) && !MayWrite(db, profileId);
    }

    /// <summary>
    /// Starts a quest. If it asks for more than others have made, such as creations without the player's heart, the difference counts as done.
    /// </summary>
    public static void Accept(Transaction db, string profileId, QuestLog log, QuestDefinition quest)
    {
        log.SetState(quest, QuestLog.Active);
        if (MissingSteps(db, profileId, quest) is > 0 and var missing)
            log.Advance(quest, occasion: null, missing);
    }

    /// <summary>Reads the player's quests at the last moment in which this quest was available.</summary>
    public QuestLog Open(Transaction db, string profileId, QuestDefinition quest) =>
        IsOfNow(quest) ? Open(db, profileId) : new QuestLog(db, profileId, EndOfLastMonth);

    /// <summary>
    /// Counts a deed for all quests of a player that ask for it. If the player is still in the last season, its tasks count the deed as well.
    /// </summary>
    /// <param name="change">The transaction of the deed.</param>
    /// <param name="profileId">The player who has done it.</param>
    /// <param name="deed">Name of the deed in the seed.</param>
    /// <param name="occasion">Something that counts only once, such as the id of a loved creation; null if the deed counts each time.</param>
    /// <param name="steps">Number of steps for the quests.</param>
    public void Count(IChange change, string profileId, string deed, string? occasion = null, int steps = 1)
    {
        var season = backend.SeasonCurrency.SeasonOf(change.Db, profileId);
        foreach (var quests in All.Where(quest => quest.Deeds.Contains(deed) && (IsOfNow(quest) || quest.Season == season)).GroupBy(IsOfNow))
        {
            var log = Open(change.Db, profileId, quests.First());
            foreach (var quest in quests.Where(quest => Advance(change, profileId, log, quest, occasion, steps) && log.Has(quest)))
                Tell(change, profileId, log, quest);
        }
    }

    /// <summary>
    /// Adds steps to a quest. If that finishes the quest, the player's client is told the progress of the quest to which it belongs.
    /// </summary>
    public static bool Advance(IChange change, string profileId, QuestLog log, QuestDefinition quest, string? occasion = null, int steps = 1)
    {
        if (!log.Advance(quest, occasion, steps))
            return false;

        if (!log.IsFinished(quest))
            return true;

        // There is nothing to claim, so the quest is complete at once.
        if (!quest.HasReward)
            log.SetState(quest, QuestLog.Awarded);
        if (quest.Parent is { } parent)
            Tell(change, profileId, log, parent);
        return true;
    }

    public void Award(IChange change, string profileId, QuestLog log, QuestDefinition quest)
    {
        log.SetState(quest, QuestLog.Awarded);
        var gift = GiftFor(change.Db, profileId, quest);
        if (quest.Items.Length > 0)
            GivenItems.Remember(change.Db, profileId, quest.Id, PeriodOf(quest), gift.Items);
        backend.Grants.Credit(change, profileId, IsOfNow(quest) ? gift.Amounts : SeasonCurrency.AfterSeason(gift.Amounts));
        backend.Collects.AddItems(change, profileId, quest.Id + "_quest_reward", gift.Items);

        // Otherwise the coins are seen anyway: a season's track has shown them before the claim, and the talk that pays shows them with the quest's own.
        if (quest.Season is null && quest.Amounts == default)
            backend.Grants.TellInstead(change, profileId, Grants.HasThing, gift);
        AddAchievement(change.Db, profileId, quest);
        if (quest.Parent is { } parent)
            Tell(change, profileId, log, parent);
    }

    /// <summary>What a player gets for a quest, or has got.</summary>
    public Gift GiftFor(Transaction db, string profileId, QuestDefinition quest)
    {
        if (quest.Items.Length == 0)
            return new Gift(quest.Amounts, []);

        var items = GivenItems.Find(db, profileId, quest.Id, PeriodOf(quest)) ?? [.. quest.Items.Where(item => Gift.Lacks(db, profileId, item))];
        return Gift.Of(quest.Amounts, items, (quest.Items.Length - items.Length) * backend.Grants.AmountsOf(Grants.HasThing).Coins);
    }

    /// <summary>Closes the goals of past days, and returns the rewards that the player had earned but not claimed.</summary>
    public IEnumerable<Leftover> TakeUnclaimed(Transaction db, string profileId, DateTimeOffset lastSeen, DateTimeOffset now)
    {
        // A player who played past midnight may have earned something on a day without signing in.
        var days = QuestLog.DaysBetween(db, profileId, lastSeen, now).Prepend(lastSeen);
        return days.SelectMany(day => TakeUnclaimed(db, profileId, day, now, quest => quest.IsDaily));
    }

    /// <summary>Closes the season quests of other months, and returns the rewards that the player had earned but not claimed.</summary>
    public IEnumerable<Leftover> TakeUnclaimedOfSeasons(Transaction db, string profileId, DateTimeOffset now) =>
        QuestLog.Months(db, profileId).SelectMany(month => TakeUnclaimed(db, profileId, month, now, quest => quest.IsSeasonal));

    /// <summary>The players whose homes or statuses still count for goals that a player has today, with the number of times.</summary>
    public IReadOnlyDictionary<string, int> FindHosts(Transaction db, string profileId)
    {
        var log = Open(db, profileId);
        var goals = quests.Where(quest => quest.Chosen > 0).SelectMany(log.PartsOf).Where(goal => !log.IsFinished(goal)).ToList();
        var homes = KnownHome.Of(db, profileId).SelectMany(home => goals.Where(goal => IsWanted(goal, home)).Select(_ => home.Owner));
        var statuses = goals.Where(goal => goal.Deeds.Contains(QuestDefinition.LoveStatus)).SelectMany(_ => CreationLists.OwnersOfUnloved(db, profileId, StatusPosts.Type));
        return homes.Concat(statuses).CountBy(owner => owner).ToDictionary();

        bool IsWanted(QuestDefinition goal, KnownHome home) =>
            (goal.Deeds.Contains(QuestDefinition.LoveHome) && !home.IsLoved) || (goal.Deeds.Contains(QuestDefinition.VisitHome) && !log.HasCounted(goal, home.Id));
    }

    /// <summary>The quests that a player may get with a step in this one. Whoever begins a season's story gets those that are only for participants.</summary>
    public IEnumerable<QuestDefinition> UnlockedBy(QuestDefinition quest) => All.Where(other =>
        other.Requires(quest.Id) || (quest.IsSeasonal && (other.Parent == quest || (other.IsForParticipants && other.Season == quest.Season))));

    /// <summary>By how much a quest's number of hearts or visits exceeds the number of creations that the player can still love or visit.</summary>
    private static int MissingSteps(Transaction db, string profileId, QuestDefinition quest) =>
        quest.NeedsOthers ? Math.Max(0, quest.Target - quest.DeedsWithOthers.Sum(deed => CountLeft(db, profileId, deed, quest.Target))) : 0;

    private static int CountLeft(Transaction db, string profileId, string deed, int most) => deed switch
    {
        QuestDefinition.VisitHome => KnownHome.Of(db, profileId).Count,
        QuestDefinition.LoveHome => KnownHome.Of(db, profileId).Count(home => !home.IsLoved),
        _ => CreationLists.OwnersOfUnloved(db, profileId, deed[QuestDefinition.Love.Length..], most).Count,
    };

    private Period PeriodOf(QuestDefinition quest) => !quest.IsSeasonal ? Period.Ever : IsOfNow(quest) ? backend.Clock.Month : Period.Month(EndOfLastMonth);

    private bool MayWrite(Transaction db, string profileId) => Reach.OfWords(db, profileId, backend.Clock.Now) == Obstacle.None;

    private static void Tell(IChange change, string profileId, QuestLog log, QuestDefinition quest) =>
        change.Notify(profileId, PresenceNews.QuestProgressed, new JObject { ["questId"] = quest.Id, ["totalProgress"] = log.ProgressOf(quest) });

    private IEnumerable<Leftover> TakeUnclaimed(Transaction db, string profileId, DateTimeOffset time, DateTimeOffset now, Predicate<QuestDefinition> isMeant)
    {
        var log = new QuestLog(db, profileId, time);
        foreach (var quest in All.Where(quest => quest.HasReward && isMeant(quest) && QuestLog.PeriodOf(quest, time) != QuestLog.PeriodOf(quest, now)))
        {
            if (log.StateOf(quest) != QuestLog.Active || !log.IsFinished(quest) || !log.Has(quest))
                continue;

            log.SetState(quest, QuestLog.Awarded);
            AddAchievement(db, profileId, quest);
            var gift = GiftFor(db, profileId, quest);
            yield return new Leftover("unclaimed_goals", SeasonCurrency.AfterSeason(gift.Amounts), gift.Items);
        }
    }

    private void AddAchievement(Transaction db, string profileId, QuestDefinition quest)
    {
        if (quest.Achievement is { } achievement)
            db.Execute($"insert or ignore into achievements (profile_id, id, achieved) values ({profileId}, {achievement}, {backend.Clock.Now})");
    }
}
