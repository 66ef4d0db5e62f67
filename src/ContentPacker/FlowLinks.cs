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
    public void Check(IReadOnlySet<string> mentioned)
    {
        if (flows.FirstOrDefault(flow => !mentioned.Contains(Flows + flow.Key)) is { Value: { } idle })
            throw idle.Slip("Nothing runs this flow: no prop, room or template has a FlowMachine that names it.");

        var parts = flows.Values.SelectMany(flow => flow.Maps).ToList();
        foreach (var part in parts.Where(part => Is(part, "on", "ConversationResultEvent")))
            CheckAnswer(part.Need("Conversation ID"));
        if (parts.Find(part => part["if"] is not null && part["then"] is null && part["else"] is null) is { } choice)
            throw choice.Slip("This leads nowhere: it has neither \"then\" nor \"else\".");

        var started = parts.Where(part => Is(part, "do", "AcceptQuestUnit")).SelectMany(part => part.Texts)
            .Concat(conversations.Values.SelectMany(conversation => conversation.Texts).Where(entry => entry.Member == "eventData")).Select(entry => entry.Text.Text).ToHashSet();
        foreach (var quest in parts.Where(part => Is(part, "get", "QuestIsReadyToStart")).Select(part => part["QuestIdString"]).OfType<SourceValue>())
        {
            if (!started.Contains(quest.Text))
                throw quest.Slip($"Nothing starts the quest \"{quest.Text}\": no flow has an AcceptQuestUnit for it.");
        }

        CheckEnds(parts);
    }

    private static void CheckEnds(List<SourceValue> parts)
    {
        var completed = parts.Where(part => Is(part, "do", "CompleteQuest")).SelectMany(part => part.Texts).Select(entry => entry.Text.Text).ToHashSet();
        foreach (var quest in parts.Where(part => Is(part, "do", "AcceptQuestUnit")).Select(part => part["QuestIdString"]).OfType<SourceValue>())
        {
            if (!completed.Contains(quest.Text))
                throw quest.Slip($"Nothing ends the quest \"{quest.Text}\": no flow has a CompleteQuest for it.");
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
