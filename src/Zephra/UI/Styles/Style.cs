namespace Zephra.UI;

/// <summary>The look of one kind of element, shared by all that name it: layouts by its id, code by its label.</summary>
/// <remarks>What a style hands out belongs to everyone who shows it; an element never changes it for itself.</remarks>
public abstract class Style : ConfigAsset
{
    /// <summary>A GUID. A file without one gets a new id with every start, so that only its label finds it.</summary>
    public string Id { get; set; } = "";

    /// <summary>The name of the style's file.</summary>
    [NotAuthored]
    public string Label => Name;

    /// <summary>Has an element draw itself again when the style is changed.</summary>
    public abstract void RegisterToChange(Action<StyleData?> action);

    public abstract void UnregisterToChange(Action<StyleData?> action);

    protected override void OnRead()
    {
        if (string.IsNullOrEmpty(Id))
            Id = Guid.NewGuid().ToString();
    }
}
