namespace Vyx2.Quests;

/// <summary>How a goal of the day is shown. Words and pictures that it does not name are found by its id.</summary>
[Authored]
public sealed class DailyQuestRelation
{
    private string? descriptionLocales;

    public string QuestId { get; set; } = "";

    /// <summary>The row of the layout. For random goals it is followed by their place.</summary>
    public string ContainerName { get; set; } = "";

    public string DescriptionLocales
    {
        get => HasMultipleLocales ? descriptionLocales = GetRandomDescription() : descriptionLocales ?? TextKey;
        set => descriptionLocales = value;
    }

    /// <summary>Each player gets one of <see cref="RandomDescriptionLocales"/>, and keeps it.</summary>
    public bool HasMultipleLocales { get; set; }

    public List<string> RandomDescriptionLocales { get; set; } = [];

    public string GoalImageName { get => field ?? "goals/" + QuestId; set; }

    public string TutorialImageName { get => field ?? GoalImageName; set; }

    public string TutorialHeadlineLocalizationKey { get => field ?? TextKey; set; }

    public string TutorialBodyLocalizationKey { get => field ?? TextKey + "_HOW"; set; }

    /// <summary>What the host says when the goal is reached.</summary>
    public string Remark => TextKey + "_DONE";

    private string TextKey => "VYX2_" + QuestId.ToUpperInvariant();

    private string GetRandomDescription()
    {
        if (RandomDescriptionLocales.Count == 0)
            return "";

        var key = Account.Current.Profile?.Id + QuestId;
        if (App.Settings.GetText(key) is { Length: > 0 } chosen)
            return chosen;

        chosen = RandomDescriptionLocales[Random.Shared.Next(RandomDescriptionLocales.Count)];
        App.Settings.Set(key, chosen);
        return chosen;
    }
}
