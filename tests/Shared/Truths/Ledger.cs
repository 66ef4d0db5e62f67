/*
 * Reads the same facts from the player's program, through player.Ask, and from town.Backend, and
 * words the first difference as a complaint. FindLie runs the checks in a fixed order and stops at
 * the first that returns text, so a later difference stays unreported until the earlier ones are
 * gone. Several checks return null when the program has not loaded what they compare, since it
 * then believes nothing that could be wrong.
 */
using Vyx2.Account;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays;

/// <summary>Compares what a player's program shows with what the backend keeps.</summary>
internal static class Ledger
{
    /// <summary>
    /// Both sides are asked with these same keys, in this order, and the first that differs is the
    /// one reported.
    /// </summary>
    private static readonly string[] Currencies = ["soft", "hard", "pompoms"];

    /// <returns>A complaint, or none.</returns>
    public static string? FindLie(Town town, Player player)
    {
        var profileId = player.ProfileId;
        return FindWrongBalance(town, player, profileId)
            ?? FindWrongLevel(town, player, profileId)
            ?? FindWrongSeason(town, player, profileId)
            ?? FindWrongGoal(town, player, profileId)
            ?? FindWrongGoalOfSeason(town, player, profileId)
            ?? FindLostThing(town, player, profileId)
            ?? FindWrongThingInHand(town, player, profileId)
            ?? town.Backend.FindWorkWithStrangeThings(profileId);
    }

    private static string? FindWrongBalance(Town town, Player player, string profileId)
    {
        foreach (var currency in Currencies)
        {
            var (shown, kept) = (player.Ask(() => DataModels.Get<Wallet>().GetAmount(currency)), town.Backend.BalanceOf(profileId, currency));
            if (shown != kept)
                return $"believes to have {shown} {currency} and has {kept}";
        }

        return null;
    }

    private static string? FindWrongLevel(Town town, Player player, string profileId)
    {
        // Without a profile the shown level is null, which differs from any number the backend
        // gives and so counts as a complaint.
        var (level, reached) = (player.Ask(() => DataModels.Get<UserSession>().Profile?.Level), town.Backend.LevelOf(profileId));
        return level == reached ? null : $"believes to be on level {level} and is on {reached}";
    }

    /// <summary>Whose season has ended stays in it until he enters another room. Not every backend names it.</summary>
    private static string? FindWrongSeason(Town town, Player player, string profileId)
    {
        // The season is named only in an active room, while it is not over and once the additions
        // are known. Otherwise the result is null, and nothing is compared.
        var (shown, running) = (player.Ask(() => CurrentMultiplayerChatRoom.Value is { IsActive: true } && !RunningSeason.IsOver && DataModels.Get<DiscoveryDataModel>().KnowsAdditions ? RunningSeason.Name : null), town.Backend.SeasonOf(profileId));
        return shown is null || shown == running ? null : $"is in the season \"{shown}\" instead of \"{running}\"";
    }

    private static string? FindWrongGoal(Town town, Player player, string profileId)
    {
        // Joins the backend's progress into one text such as "a:3 b:0", which GoalUnlike takes
        // apart again inside the program. Ids must therefore contain neither a space nor a colon.
        var progress = string.Join(' ', town.Backend.ProgressOf(profileId).Select(quest => $"{quest.Key}:{quest.Value}"));
        return player.Ask(() => GoalUnlike(progress));
    }

    private static string? FindWrongGoalOfSeason(Town town, Player player, string profileId)
    {
        var goals = town.Backend.SeasonGoalsOf(profileId).ToArray();
        return player.Ask(() => GoalOfSeasonUnlike(goals));
    }

    /// <summary>Only who has seen his things believes anything about them.</summary>
    private static string? FindLostThing(Town town, Player player, string profileId)
    {
        if (!player.Ask(() => Services.Require<IManagedInventoryService>().UserHasCachedInventory(profileId, null)))
            return null;

        // Ask only starts the loading inside the program, and WaitsFor gives the ids once the task
        // has ended.
        var (believed, owned) = (player.WaitsFor(player.Ask(() => ThingsOf(profileId))), town.Backend.ItemsOf(profileId));
        // Sorting makes the order irrelevant but still counts copies: [a, a, b] is unlike [a, b].
        return believed.Order().SequenceEqual(owned.Order())
            ? null
            : $"does not know of his [{string.Join(", ", owned.Except(believed))}] and believes to own [{string.Join(", ", believed.Except(owned))}]";
    }

    private static string? FindWrongThingInHand(Town town, Player player, string profileId)
    {
        // An empty hand is an empty text on both sides, so the backend's null is turned into one.
        // A null from ThingInHand means that there is nothing to compare.
        var (shown, held) = (player.Ask(ThingInHand), town.Backend.HeldBy(profileId) ?? "");
        return shown is null || shown == held ? null : $"believes to hold \"{shown}\" and holds \"{held}\"";
    }

    /// <summary>Its inventory id, or nothing. Null where nobody holds anything, and while it is used.</summary>
    private static string? ThingInHand() => CurrentMultiplayerChatRoom.Value is { IsActive: true } && Controllers.Get<CarriableController>() is { IsInteractingWithCarriable: false } carriables
        ? carriables.CurrentCarriable?.InventoryId ?? ""
        : null;

    /// <param name="progress">The backend's, as "id:steps id:steps".</param>
    private static string? GoalUnlike(string progress)
    {
        // Missing or outdated quest data says nothing about what the player is shown, so it gives
        // no complaint.
        if (!QuestsDatabase.HasQuestData || !QuestsDatabase.IsUpToDate)
            return null;

        // Without quests the text is empty, and dropping empty entries leaves the loop nothing to
        // do.
        foreach (var quest in progress.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(quest => quest.Split(':')))
        {
            // Quests that the program does not know are passed over. Steps are compared as text,
            // so 3 matches "3".
            if (QuestsDatabase.TryGetOnlineQuestData(quest[0], out var known) && $"{known.Progress}" != quest[1])
                return $"believes to have done {known.Progress} steps of {quest[0]} and has done {quest[1]}";
        }

        return null;
    }

    /// <param name="goals">The backend's, as "id state steps".</param>
    private static string? GoalOfSeasonUnlike(string[] goals)
    {
        // Looks only into the session cache and loads nothing; if no quests are kept there for the
        // current profile, there is no complaint.
        if (RunningSeason.IsOver || ServiceLocator.GetInstance<ICacheProvider>().SessionCache.GetValue<IReadOnlyDictionary<string, IQuest>>(
            ServiceHelper.CurrentProfileId ?? "", QuestRepository.QUESTS_REGION) is not { } known)
            return null;

        foreach (var goal in goals)
        {
            // The first word of a goal is its key. The program's view is put together in the same
            // order, id, state and steps, so one comparison of texts covers all three, and a
            // change of that order on either side would make every known goal differ.
            if (known.TryGetValue(goal.Split(' ')[0], out var shown) && $"{shown.DefinitionId} {shown.State} {shown.Progress}" is var believed && believed != goal)
                return $"believes \"{believed}\" of his season, and it is \"{goal}\"";
        }

        return null;
    }

    /// <summary>
    /// Gives one id for each entry of the inventory, so things owned twice as separate entries stay
    /// twice in the comparison.
    /// </summary>
    private static async Task<string[]> ThingsOf(string profileId) =>
        [.. (await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, null, null, default)).Select(owned => owned.Item.Id!)];
}
