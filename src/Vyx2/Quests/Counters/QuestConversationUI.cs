using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>
/// Shows one of several elements, depending on the progress of a quest. Completed counts before active, and the present part before the whole quest.
/// </summary>
public sealed class QuestConversationUI : QuestUiBase
{
    /// <summary>Ids of quests and parts. The elements at the same index in the three lists below belong to them.</summary>
    [Authored]
    private List<string> PartIds { get; set; } = [];

    [Authored]
    private List<string> CurretQuestUiGuids { get; set; } = [];

    [Authored]
    private List<string> ActiveQuestUiGuids { get; set; } = [];

    [Authored]
    private List<string> CompleteQuestUiGuids { get; set; } = [];

    protected override void ShowQuest()
    {
        UIBase? chosen = null;
        UIBase? fallback = null;
        Choose(CurretQuestUiGuids, _ => true);
        Choose(ActiveQuestUiGuids, quest => quest.IsActive);
        Choose(CompleteQuestUiGuids, quest => quest.Completed);
        (chosen ?? fallback)?.Visible = true;

        void Choose(List<string> elements, Predicate<Quest> fits)
        {
            foreach (var (id, elementId) in PartIds.Zip(elements))
            {
                if (FindElement(elementId) is not { } element)
                    continue;

                element.Visible = false;
                if (Quest.CurrentPart is { } part && part.Id == id && fits(part))
                    chosen = element;
                if (Quest.Id == id && fits(Quest))
                    fallback = element;
            }
        }
    }
}
