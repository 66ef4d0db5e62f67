using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows the one element that fits how far a quest is. What is done wins over what runs, and a part over the whole.</summary>
public sealed class QuestConversationUI : QuestUiBase
{
    /// <summary>The quests and parts to which the elements of the three lists belong, one by one.</summary>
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
