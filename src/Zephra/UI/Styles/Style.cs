namespace Zephra.UI;

/// <summary>The look of one kind of element, shared by all that refer to it: layouts by its id, code by its label.</summary>
/// <remarks>The objects that a style returns are shared by all its elements, so an element must not change them.</remarks>
public abstract class Style : ConfigAsset
{
    /// <summary>The id that layout files use. If the style's file sets none, it is the file's name.</summary>
    public string Id { get; set; } = "";

    /// <summary>The name of the style's file.</summary>
    [NotAuthored]
    public string Label => Name;

    /// <summary>Calls an action whenever the style changes, so that an element can update its look.</summary>
    public abstract void RegisterToChange(Action<StyleData?> action);

    public abstract void UnregisterToChange(Action<StyleData?> action);

    protected override void OnRead()
    {
        if (string.IsNullOrEmpty(Id))
            Id = Name.Length > 0 ? Name : Guid.NewGuid().ToString();
    }
}
