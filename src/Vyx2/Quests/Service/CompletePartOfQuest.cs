namespace Vyx2.Quests;

public static class CompletePartOfQuest
{
    /// <summary>Makes the next part of a quest the present one. After the last part nothing changes.</summary>
    public static void SetNextObjective(Quest quest)
    {
        var current = quest.CurrentPart is { } part ? quest.Parts.IndexOf(part) : -1;
        if ((current >= 0 || quest.CurrentPart is null) && current + 1 < quest.Parts.Count)
            quest.CurrentPart = quest.Parts[current + 1];
    }
}
