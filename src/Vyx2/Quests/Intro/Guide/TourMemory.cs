namespace Vyx2.Quests;

/// <summary>Stores on this computer which steps of the guided tour each player has done, and in which chapters he was.</summary>
internal static class TourMemory
{
    private static string Key => "tour_steps_" + Account.Current.Profile?.Id;

    private static string ChaptersKey => "tour_chapters_" + Account.Current.Profile?.Id;

    private static string[] Done => Read(Key);

    /// <summary>Notes that the player is in this chapter now.</summary>
    public static void Enter(IntroQuestId chapter) =>
        App.Settings.Set(ChaptersKey, string.Join(' ', Read(ChaptersKey).Where(id => id != chapter.ToString()).Append(chapter.ToString())));

    /// <summary>Finds the chapter in which the player was last. Returns null only for an empty list.</summary>
    public static Quest? FindLast(IEnumerable<Quest> chapters)
    {
        var visited = Read(ChaptersKey);
        return chapters.MaxBy(chapter => Array.IndexOf(visited, chapter.Id));
    }

    public static void Recall(IEnumerable<Quest> steps)
    {
        var done = Done.ToHashSet();
        foreach (var step in steps)
            step.Completed = done.Contains(step.Id);
    }

    public static void Keep(IReadOnlyList<Quest> steps) => Write(steps, steps.Where(step => step.Completed));

    /// <summary>Notes a step that the player has done by himself, if its chapter waits for him to come back.</summary>
    public static void Add(IntroQuestId step)
    {
        var chapter = QuestManager.GetQuest(IntroQuestId.intro_quest_2022).Parts.Find(part => step.ToString().StartsWith(part.Id + "_", StringComparison.Ordinal));
        if (chapter is { IsActive: true, Completed: false } && TourGuide.Current?.Chapter != chapter.IntroQuestId)
            App.Settings.Set(Key, string.Join(' ', Done.Union([step.ToString()])));
    }

    public static void Forget(IEnumerable<Quest> steps) => Write(steps, []);

    private static string[] Read(string key) => App.Settings.GetText(key).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static void Write(IEnumerable<Quest> steps, IEnumerable<Quest> done) =>
        App.Settings.Set(Key, string.Join(' ', Done.Except(steps.Select(step => step.Id)).Concat(done.Select(step => step.Id))));
}
