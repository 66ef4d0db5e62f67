using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>Tells players their quests, and accepts steps and claims.</summary>
internal sealed class QuestService(Backend backend) : IService
{
    private const string Path = "/v2/profiles/{profileId}/games/{gameId}";
    private const string Swap = "goal swapped";
    private const int SwapsADay = 1;

    public string Id => "quests";

    public void Map(Routes routes)
    {
        routes.Get("/v2/metadata/seasonalquests/{gameId}", Access.Player, call => Reply.Json(backend.SeasonCurrency.SeasonOf(call.Db, call.Player.ProfileId) is { } season
            ? new SeasonStory(season, HearsOfEndWithTask(call, call.Player.ProfileId, season)).ToJson()
            : new JObject { ["base"] = new JArray(), ["conversationsPages"] = new JArray() }));

        routes.Get(Path + "/definitions", Access.Self, call => Reply.Json(new JObject
        {
            ["questDefinitions"] = new JArray(backend.Quests.OfTypes(call.Db, call.ProfileId, call.Queries("questType")).Select(
                quest => quest.ToJson(part => backend.Quests.GiftFor(call.Db, call.ProfileId, part)))),
        }));
        routes.Get(Path + "/quests", Access.Self, List);
        routes.Put(Path + "/quests/{questId}/state", Access.Self, ChangeState);
        routes.Put(Path + "/quests/{questId}/progress", Access.Self, AddStep);
        routes.Get(Path + "/quests/replace", Access.Self, call => Reply.Json(new JObject { ["value"] = SwapsLeft(call) }));
        routes.Post(Path + "/quests/replace", Access.Self, Replace);
    }

    private Period Today => backend.Clock.Today;

    private Reply List(Call call)
    {
        var logs = backend.Quests.OfTypes(call.Db, call.ProfileId, call.Queries("questType")).GroupBy(backend.Quests.IsOfNow);
        return Reply.Json(new JObject { ["quests"] = new JArray(logs.SelectMany(quests =>
        {
            var log = backend.Quests.Open(call.Db, call.ProfileId, quests.First());
            return quests.Where(log.Has).Select(log.ToJson);
        })) });
    }

    private (QuestLog Log, QuestDefinition Quest) Find(Call call, string questId)
    {
        var quest = backend.Quests.Find(questId) ?? throw Refusal.NotFound("questNotFound");
        var log = backend.Quests.Open(call.Db, call.ProfileId, quest);
        return log.Has(quest) && (backend.Quests.IsOfNow(quest) || log.HasBegunMonth) ? (log, quest) : throw Refusal.NotFound("questNotFound");
    }

    /// <summary>
    /// Adds a step that a client reports. If the backend counts the quest's deeds itself, the answer only contains the present progress. Only clients
    /// know whether a player has come to a home by his own choice, so they report that too, with the home as the occasion.
    /// </summary>
    private Reply AddStep(Call call)
    {
        var (log, quest) = Find(call, call.Route("questId"));
        var step = call.Json(backend.Settings, "progress");
        if (step["progress"] is not JValue { Value: 1L })
            throw Refusal.BadRequest("unknownProgress");
        if (log.StateOf(quest) == QuestLog.Inactive)
            throw new Refusal(409, "questNotActive");

        // A developer tries out a story without doing all of it. Of daily goals, clients report steps by themselves.
        var countsVisits = quest.Deeds.Contains(QuestDefinition.VisitHome);
        if (quest.Deeds.Length == 0 || (backend.Settings.IsForDevelopment && !quest.IsDaily) || (countsVisits && !backend.Settings.KnowsAdditions))
            QuestBook.Advance(call, call.ProfileId, log, quest);
        else if (countsVisits && step["occasion"].AsText() is { } home && IsOthersHome(call, home))
            QuestBook.Advance(call, call.ProfileId, log, quest, home);
        return Reply.Json(log.ToJson(quest));
    }

    private static bool IsOthersHome(Call call, string id) =>
        CreationStore.FindVisible(call.Db, id, call.ProfileId) is { Type: CreationTexts.Home } home && home.Owner != call.ProfileId;

    private Reply ChangeState(Call call)
    {
        Today.CheckIsMeant(call);
        var (log, quest) = Find(call, call.Route("questId"));
        var (before, asked) = (log.StateOf(quest), call.Json<JObject>()["state"].AsText());
        switch (asked)
        {
            // The client repeats its request because it has not got the first answer.
            case "Complete" when before == QuestLog.Awarded:
                break;
            case "Complete" when before == QuestLog.Active && log.IsAllDone(quest):
                backend.Quests.Award(call, call.ProfileId, log, quest);
                break;
            // A player may talk to a character whose part of the story is over. The client then asks for
            // the earlier state, but the quest keeps its present one.
            case QuestLog.Active or QuestLog.Inactive when quest.IsSeasonal && before != QuestLog.Inactive:
                break;
            case QuestLog.Active when before == QuestLog.Inactive:
                var hasHeardOfEnd = quest.Season is { } season && HearsOfEndWithTask(call, call.ProfileId, season);
                QuestBook.Accept(call.Db, call.ProfileId, log, quest);
                if (hasHeardOfEnd)
                    log.SetState(backend.Quests.Find(quest.Season!.Farewell)!, QuestLog.Awarded);
                break;
            case QuestLog.Active or QuestLog.Inactive when before != QuestLog.Awarded:
                log.SetState(quest, asked);
                break;
            case "Complete" or QuestLog.Active or QuestLog.Inactive:
                throw new Refusal(409, "questNotInState");
            default:
                throw Refusal.BadRequest("unknownState");
        }

        return Reply.Json(new JObject
        {
            ["quest"] = log.ToJson(quest),
            ["unlockedQuests"] = new JArray(backend.Quests.UnlockedBy(quest).Where(log.Has).Select(log.ToJson)),
            ["parentQuest"] = quest.Parent is { } parent ? log.ToJson(parent) : null,
        });
    }

    /// <summary>Whether the player hears of the season's end with his first task. Who has begun the season before hears it in the host's farewell.</summary>
    private bool HearsOfEndWithTask(Call call, string profileId, Season season) =>
        season == backend.Seasons.Now && backend.Quests.Find(season.Farewell) is { } farewell && backend.Quests.Open(call.Db, profileId) is var log
        && log.IsDue(farewell) && !log.Has(farewell);

    /// <summary>One a day, and always one for who can no longer reach a goal.</summary>
    private long SwapsLeft(Call call) =>
        backend.Quests.HasGoalOutOfReach(call.Db, call.ProfileId) ? SwapsADay : SwapsADay - Today.Count(call.Db, call.ProfileId, Swap);

    private Reply Replace(Call call)
    {
        Today.CheckIsMeant(call);
        var (log, quest) = Find(call, call.Json<JObject>()["questId"].AsText() ?? "");
        if (quest.Parent is not { Chosen: > 0 } || log.IsFinished(quest))
            throw new Refusal(409, "questNotReplaceable");
        if (SwapsLeft(call) == 0)
            throw new Refusal(409, "noReplacementsLeft");

        Today.Take(call.Db, call.ProfileId, Swap, SwapsADay);
        var other = log.Swap(quest, backend.Quests.Suits(call.Db, call.ProfileId)) ?? throw new Refusal(409, "noOtherQuest");
        return Reply.Json(new JObject { ["quest"] = log.ToJson(other) });
    }
}
