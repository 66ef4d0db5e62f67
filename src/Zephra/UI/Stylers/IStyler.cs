namespace Zephra.UI;

/// <summary>Applies a style to parts of a template.</summary>
public interface IStyler
{
    /// <summary>The label of the style.</summary>
    string StyleId { get; }

    SceneObject SceneObject { get; }

    void ApplyStyleId();
}
