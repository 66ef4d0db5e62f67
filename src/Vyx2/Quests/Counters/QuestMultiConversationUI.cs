namespace Vyx2.Quests;

/// <summary>Shows several elements as pages, one at a time, with buttons to turn them.</summary>
public sealed class QuestMultiConversationUI : QuestUiBase
{
    private bool hasPages;

    [Authored]
    private List<string> UiGuids { get; set; } = [];

    [Authored]
    private List<string> NextButtonGuids { get; set; } = [];

    [Authored]
    private List<string> BackButtonGuids { get; set; } = [];

    /// <summary>Sets up the pages once. If another quest is shown later, the player stays on his page.</summary>
    protected override void ShowQuest()
    {
        if (hasPages)
            return;

        hasPages = true;
        for (var i = 0; i < UiGuids.Count; i++)
        {
            FindElement(UiGuids[i])?.Visible = i == 0;
            Connect(NextButtonGuids, i, i + 1);
            Connect(BackButtonGuids, i, i - 1);
        }
    }

    private void Connect(List<string> buttons, int page, int target)
    {
        if (buttons.ElementAtOrDefault(page) is not { Length: > 0 } id)
            return;

        if (FindElement(id) is not Zephra.UI.ButtonUI button || FindElement(UiGuids.ElementAtOrDefault(target)) is not { } other)
        {
            Report.Error($"QuestMultiConversationUI: The button {id} or the page to which it leads does not exist");
            return;
        }

        button.Clicked += () =>
        {
            FindElement(UiGuids[page])?.Visible = false;
            other.Visible = true;
        };
    }
}
