/*
 * Turns a quest change into an analytics event that is named after the outermost quest, with the
 * changed quest as its step. Purchases take another path: they are published on the event bus for
 * the daily goals.
 */
using Vyx2.Shops;
using Zephra.Analytics;
using Zephra.Shops;

namespace Vyx2.Quests;

/// <summary>Reports the player's quest progress to analytics, and his purchases of moods and emotes to the daily goals.</summary>
public static class QuestEventHandler
{
    public static void SendQuillfenQuestEvent(Quest quest, QuestState questState)
    {
        GenerateEventData(quest, questState, out var root, out var stepNameSub1);
        SendQuestEvent(root.Id, root.Progress, quest.Id, stepNameSub1, null);
    }

    public static void SendQuestEvent(string name, int stepNumber, string stepName, string? stepNameSub1, string? stepNameSub2)
    {
        // Without a valid tracker the event is dropped, not queued.
        if (QuillfenTracker.IsValid)
            QuillfenTracker.Instance?.Send(new QuestEvent(name, stepNumber, stepName) { StepNameSub1 = stepNameSub1, StepNameSub2 = stepNameSub2 });
    }

    /// <summary>Counts a bought mood or emote for the daily goals.</summary>
    public static void SendAnimationPurchaseQuestEvent(IReadOnlyList<ItemTag> tags)
    {
        // Publishes one event per matching tag, so a purchase with two mood tags counts twice.
        foreach (var tag in tags)
        {
            if (tag.Id is ItemTags.Mood or ItemTags.Emote)
                EventBus.Instance.Publish(new DailyQuestClientProgressEvent(tag.Id == ItemTags.Mood ? DailyQuestId.RandomDailyBuyMood : DailyQuestId.RandomDailyBuyEmote));
        }
    }

    public static void GenerateEventData(Quest quest, QuestState questState, out Quest root, out string stepNameSub1)
    {
        root = quest;
        // Climbs to the quest without a parent, so the Parent links must not form a circle.
        while (root.Parent is { } parent)
            root = parent;
        // Starting a whole quest gives "accept", while starting one of its parts gives "enter".
        // Other states, such as Awarded, give an empty name.
        stepNameSub1 = questState switch
        {
            QuestState.Complete => "complete",
            QuestState.Active => root == quest ? "accept" : "enter",
            QuestState.Inactive => root == quest ? "decline" : "quit",
            _ => "",
        };
    }
}
