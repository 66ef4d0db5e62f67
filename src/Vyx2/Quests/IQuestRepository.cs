namespace Vyx2.Quests;

/// <summary>Keeps the player's quests.</summary>
public interface IQuestRepository
{
    void ClearCache();
}
