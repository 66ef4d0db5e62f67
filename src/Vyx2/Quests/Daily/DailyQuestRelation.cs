namespace Vyx2.Quests;

/// <summary>How a daily goal is displayed. Texts and pictures that are not set are derived from the goal's id.</summary>
[Authored]
public sealed class DailyQuestRelation
{
    private string? descriptionLocales;

    public string QuestId { get; set; } = "";

    /// <summary>Name of the row in the layout. For random goals their number is appended.</summary>
    public string ContainerName { get; set; } = "";

    public string DescriptionLocales
    {
        get => HasMultipleLocales ? descriptionLocales = GetRandomDescription() : descriptionLocales ?? TextKey;
        set => descriptionLocales = value;
    }

    /// <summary>Whether the text is chosen at random from <see cref="RandomDescriptionLocales"/>. Each player keeps his text.</summary>
    public bool HasMultipleLocales { get; set; }

    public List<string> RandomDescriptionLocales { get; set; } = [];

    public string GoalImageName { get => field ?? "goals/" + QuestId; set; }

    public string TutorialImageName { get => field ?? GoalImageName; set; }

    public string TutorialHeadlineLocalizationKey { get => field ?? TextKey; set; }

    public string TutorialBodyLocalizationKey { get => field ?? TextKey + "_HOW"; set; }

    /// <summary>Localisation key of what the host says when the goal is reached.</summary>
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
