namespace Zephra.UI;

/// <summary>Makes an element class available to layout files. Derived classes do not inherit this.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UIBaseSetupAttribute : Attribute
{
    /// <summary>The class's name in layout files.</summary>
    public required string Element { get; init; }

    /// <summary>Who defines the class. An owner other than <see cref="UIBase.ZephraElement"/> replaces the framework's class of that name.</summary>
    public required string Owner { get; init; }
}
