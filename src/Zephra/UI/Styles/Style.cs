namespace Zephra.UI;

/// <summary>The look of one kind of element, shared by all that name it: layouts by its id, code by its label.</summary>
/// <remarks>What a style hands out belongs to everyone who shows it; an element never changes it for itself.</remarks>
public abstract class Style : ConfigAsset
{
    /// <summary>What layout files know the style by. A file that says none has its name for an id.</summary>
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
            Id = Name.Length > 0 ? Name : Guid.NewGuid().ToString();
    }
}
