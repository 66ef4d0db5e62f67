namespace Vyx2.Quests;

/// <summary>
/// Shows the character Marelda after the first Easter quest is completed. After the second one she stays only until Easter is over.
/// </summary>
public sealed class CustomScriptForMarelda : ZephraBehaviour
{
    private Quest[] quests = [];

    protected override void OnStart()
    {
        base.OnStart();
        quests = [.. new[] { "2024_easter_01", "2024_easter_02", "2024_easter_date_control" }.Select(QuestManager.GetQuest)];
        Array.ForEach(quests, quest => quest.StateUpdated += ShowOrHide);
        ShowOrHide();
    }

    protected override void OnDestroyed()
    {
        Array.ForEach(quests, quest => quest.StateUpdated -= ShowOrHide);
        base.OnDestroyed();
    }

    private void ShowOrHide() => SceneObject.SetActive(quests is [{ Completed: true }, var second, var days] && (!second.Completed || days.IsOnline));
}
