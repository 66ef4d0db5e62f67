/*
 * Waits until its screen has loaded, then connects the close button and looks up the quest, which
 * it hands to the QuestUiBase components below it, inactive ones included.
 */
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>A screen about one quest. It passes the quest to all of its parts.</summary>
public sealed class QuestScreen : View
{
    [Authored]
    private string QuestId { get; set; } = "";

    [Authored]
    private string CloseButton { get; set; } = "";

    protected override void OnStarted()
    {
        var screen = SceneObject.Get<UILoadable>()!;
        screen.Loaded += _ =>
        {
            screen.GetComponentById<ButtonUI>(CloseButton)?.Clicked += Close;
            Show().Detach("A screen shows no quest");
        };
    }

    private async Task Show()
    {
        // The lookup is awaited, so the screen may be gone by now.
        if (await QuestManager.TryGetQuest(QuestId) is not { } quest || !this.IsAlive())
            return;

        this.GetAllInChildren<QuestUiBase>(includeInactive: true).ForEach(part => part.SetData(quest));
    }
}
