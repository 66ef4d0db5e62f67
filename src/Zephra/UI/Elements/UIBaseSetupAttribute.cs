namespace Zephra.UI;

/// <summary>Makes an element class known to layout files. It counts for the class itself, not for those that derive from it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UIBaseSetupAttribute : Attribute
{
    /// <summary>The class's name in layout files.</summary>
    public required string Element { get; init; }

    /// <summary>Anyone but <see cref="UIBase.ZephraElement"/> takes a name over from the framework.</summary>
    public required string Owner { get; init; }
}
