namespace Zephra.Creations;

/// <summary>A creation as the lists of creations have it.</summary>
public sealed class UgcInfo : ObservableObject
{
    private string? title;
    private string? privacyStatus;
    private string? lifecycleStatus;

    public string? Id { get; init; }

    /// <summary>The profile id of who has made it.</summary>
    public string? Owner { get; init; }

    /// <summary>What kind of creation it is.</summary>
    public string? Type { get; init; }

    public string? Title
    {
        get => title;
        set => SetField(ref title, value);
    }

    /// <summary>The name of a <see cref="Creations.PrivacyStatus"/>.</summary>
    public string? PrivacyStatus
    {
        get => privacyStatus;
        set => SetField(ref privacyStatus, value);
    }

    /// <summary>"Active", or "Locked" by moderators.</summary>
    public string? LifecycleStatus
    {
        get => lifecycleStatus;
        set => SetField(ref lifecycleStatus, value);
    }

    public List<ResourceGraphData> Resources { get; set; } = [];
}
