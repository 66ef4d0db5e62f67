/*
 * Connects the quest buttons of the cheat menu to one of three controllers, which share an
 * interface and are held in a list. The kind button moves through that list, and the other buttons
 * pass the typed id and the info text to the chosen controller. Every such call goes through Run,
 * which turns an action that is not offered into a message.
 */
using Engine.Text;
using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Changes the quest whose id is typed in. A button chooses the kind of quest.</summary>
public sealed class CheatMenuQuestPage : Component
{
    private (string Name, ICheatMenu_QuestController Quests)[] kinds = [];
    private int chosen;

    [Authored]
    private InputField QuestId { get; set; } = null!;

    [Authored]
    private TextGraphic InfoText { get; set; } = null!;

    [Authored]
    private Button Kind { get; set; } = null!;

    [Authored]
    private Button Accept { get; set; } = null!;

    [Authored]
    private Button Progress { get; set; } = null!;

    [Authored]
    private Button Complete { get; set; } = null!;

    [Authored]
    private Button State { get; set; } = null!;

    [Authored]
    private Button Fetch { get; set; } = null!;

    [Authored]
    private Button List { get; set; } = null!;

    private ICheatMenu_QuestController Quests => kinds[chosen].Quests;

    protected override void OnStarted()
    {
        kinds =
        [
            ("Quests", new CheatMenu_QuestControllerOld()),
            ("Daily goals", new CheatMenu_QuestControllerDaily()),
            ("Season", new CheatMenu_QuestControllerSeasonal()),
        ];
        // Wraps around at the end: with three kinds, index 2 leads to (2 + 1) % 3 = 0.
        Kind.Clicked.Add(() => Choose((chosen + 1) % kinds.Length));
        Accept.Clicked.Add(() => Run(() => Quests.AcceptQuest(QuestId.Text, InfoText)));
        Progress.Clicked.Add(() => Run(() => Quests.ProgressQuest(QuestId.Text, InfoText)));
        Complete.Clicked.Add(() => Run(() => Quests.CompleteQuest(QuestId.Text, InfoText)));
        State.Clicked.Add(() => Run(() => Quests.StateOfQuest(QuestId.Text, InfoText)));
        Fetch.Clicked.Add(() => Run(() => Quests.ForceFetchQuests(InfoText)));
        List.Clicked.Add(() => Run(() => Tell(Quests.GetQuests()).Detach("The quests could not be listed")));
        // Must come after the list is filled, since it reads the name of the first kind.
        Choose(0);
    }

    private void Choose(int kind)
    {
        chosen = kind;
        Kind.GetInChildren<TextGraphic>()!.Text = kinds[kind].Name;
        InfoText.Text = "";
    }

    /// <summary>
    /// Clears the old message first, so that a result never stands beside an earlier one. Only
    /// exceptions thrown before the operation returns are caught here; those of a running task go
    /// to its Detach.
    /// </summary>
    private void Run(Action operation)
    {
        InfoText.Text = "";
        try
        {
            operation();
        }
        catch (NotImplementedException)
        {
            InfoText.Text = $"\"{kinds[chosen].Name}\" does not offer this.";
        }
    }

    private async Task Tell(Task<List<string>> quests) => InfoText.Text = string.Join(", ", await quests);
}
