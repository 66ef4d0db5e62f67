namespace Vyx2.Quests;

/// <summary>Stores on this computer which steps of the guided tour each player has done.</summary>
internal static class TourMemory
{
    private static string Key => "tour_steps_" + Account.Current.Profile?.Id;

    private static IEnumerable<string> Done => App.Settings.GetText(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static void Recall(IEnumerable<Quest> steps)
    {
        var done = Done.ToHashSet();
        foreach (var step in steps)
            step.Completed = done.Contains(step.Id);
    }

    public static void Keep(IReadOnlyList<Quest> steps) => Write(steps, steps.Where(step => step.Completed));

    public static void Forget(IEnumerable<Quest> steps) => Write(steps, []);

    private static void Write(IEnumerable<Quest> steps, IEnumerable<Quest> done) =>
        App.Settings.Set(Key, string.Join(' ', Done.Except(steps.Select(step => step.Id)).Concat(done.Select(step => step.Id))));
}
