using ContentFormat;

namespace ContentPacker;

/// <summary>Refuses flows that would wait in vain: for clicks that go through their prop, for an answer that no button gives, or for a quest that nothing starts or ends.</summary>
internal sealed class FlowLinks
{
    private const string Flows = "config/flows/";
    private const string Conversations = "config/conversations/";
    private const string Answer = "DispatchEvent";

    private readonly Dictionary<string, SourceValue> flows;
    private readonly Dictionary<string, SourceValue> conversations;

    public FlowLinks(IReadOnlyList<ContentFile> files)
    {
        (flows, conversations) = (In(Flows), In(Conversations));

        Dictionary<string, SourceValue> In(string folder) => files.Where(file => file.Ending == ".json" && Wings.Without(file.Path).StartsWith(folder, StringComparison.Ordinal))
            .ToDictionary(file => file.Key, SourceValue.Parse);
    }

    /// <param name="mentioned">All texts of the content, among them the paths of the flows that something runs.</param>
    /// <param name="questsOfObjects">The quests that objects name. A puzzle ends its quest without a flow.</param>
    public void Check(IReadOnlySet<string> mentioned, IReadOnlySet<string> questsOfObjects)
    {
        var running = mentioned.Where(text => Wings.Without(text).StartsWith(Flows, StringComparison.Ordinal)).Select(text => text.Split('/')[^1]).ToHashSet();
        if (flows.FirstOrDefault(flow => !running.Contains(flow.Key)) is { Value: { } idle })
            throw idle.Slip("Nothing runs this flow: no prop, room or template has a FlowMachine that names it.");

        var parts = flows.Values.SelectMany(flow => flow.Maps).ToList();
        foreach (var part in parts.Where(part => Is(part, "on", "ConversationResultEvent")))
            CheckAnswer(part.Need("Conversation ID"));
        if (parts.Find(part => part["if"] is not null && part["then"] is null && part["else"] is null) is { } choice)
            throw choice.Slip("This leads nowhere: it has neither \"then\" nor \"else\".");

        // An answer in a conversation can start a quest, and also end it.
        var answers = conversations.Values.SelectMany(conversation => conversation.Texts).Where(entry => entry.Member == "eventData").Select(entry => entry.Text.Text).ToHashSet();
        var started = parts.Where(part => Is(part, "do", "AcceptQuestUnit")).SelectMany(part => part.Texts).Select(entry => entry.Text.Text).Concat(answers).ToHashSet();
        foreach (var quest in parts.Where(part => Is(part, "get", "QuestIsReadyToStart")).Select(part => part["QuestIdString"]).OfType<SourceValue>())
        {
            if (!started.Contains(quest.Text))
                throw quest.Slip($"Nothing starts the quest \"{quest.Text}\": no flow has an AcceptQuestUnit for it.");
        }

        CheckEnds(parts, [.. answers, .. questsOfObjects]);
    }

    private static void CheckEnds(List<SourceValue> parts, HashSet<string> endedElsewhere)
    {
        var completed = parts.Where(part => Is(part, "do", "CompleteQuest")).SelectMany(part => part.Texts).Select(entry => entry.Text.Text).Concat(endedElsewhere).ToHashSet();
        foreach (var quest in parts.Where(part => Is(part, "do", "AcceptQuestUnit")).Select(part => part["QuestIdString"]).OfType<SourceValue>())
        {
            if (!completed.Contains(quest.Text))
                throw quest.Slip($"Nothing ends the quest \"{quest.Text}\": no flow has a CompleteQuest for it, and no puzzle names it.");
        }
    }

    /// <summary>A prop takes clicks if it has options, of which a single seat is one. Several seats take the clicks themselves.</summary>
    public void CheckProp(SourceValue prop)
    {
        if (prop["components"] is not { } components || prop["options"] is not null || prop["seats"]?.Items.Count == 1)
            return;

        foreach (var (_, name) in components.Texts.Where(entry => flows.TryGetValue(entry.Text.Text.Split('/')[^1], out var flow) && flow.Maps.Any(part => Is(part, "on", "OnInteraction"))))
            throw name.Slip("This flow waits for clicks, but they go through a prop that has neither \"options\" nor a single seat.");
    }

    private static bool Is(SourceValue part, string member, string name) => part[member] is { IsText: true } value && value.Text == name;

    private void CheckAnswer(SourceValue id)
    {
        if (!conversations.TryGetValue(id.Text, out var conversation) || conversation.Need("fields")["onCloseDispatchEvent"] is not null)
            return;

        var buttons = conversation.Texts.Where(entry => entry.Member == "buttonOptions").Select(entry => entry.Text).ToList();
        if (!buttons.Exists(options => options.Text.Contains(Answer, StringComparison.Ordinal)))
            throw (buttons.LastOrDefault() ?? conversation).Slip($"{id.Place} waits for an answer, but no button here has the option {Answer}.");
    }
}
