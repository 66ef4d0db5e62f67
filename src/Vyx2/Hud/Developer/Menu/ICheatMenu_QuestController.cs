using Engine.Text;

namespace Vyx2.Hud;

/// <summary>
/// Changes quests of one kind for the cheat menu and writes the result into a text. Throws <see cref="NotImplementedException"/> for
/// actions that this kind does not offer.
/// </summary>
public interface ICheatMenu_QuestController
{
    void AcceptQuest(string questId, TextGraphic infoText);

    void ProgressQuest(string questId, TextGraphic infoText);

    void CompleteQuest(string questId, TextGraphic infoText);

    void StateOfQuest(string questId, TextGraphic infoText);

    void ForceFetchQuests(TextGraphic infoText);

    Task<List<string>> GetQuests();
}
