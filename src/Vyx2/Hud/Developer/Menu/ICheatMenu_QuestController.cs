using Engine.Text;

namespace Vyx2.Hud;

/// <summary>What the cheat menu does to the quests of one kind. It writes what came of it into the text, and throws <see cref="NotImplementedException"/> for what that kind does not offer.</summary>
public interface ICheatMenu_QuestController
{
    void AcceptQuest(string questId, TextGraphic infoText);

    void ProgressQuest(string questId, TextGraphic infoText);

    void CompleteQuest(string questId, TextGraphic infoText);

    void StateOfQuest(string questId, TextGraphic infoText);

    void ForceFetchQuests(TextGraphic infoText);

    Task<List<string>> GetQuests();
}
