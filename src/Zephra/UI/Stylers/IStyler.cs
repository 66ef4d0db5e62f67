namespace Zephra.UI;

/// <summary>Gives parts of a template the look of a style.</summary>
public interface IStyler
{
    /// <summary>The label of the style.</summary>
    string StyleId { get; }

    SceneObject SceneObject { get; }

    void ApplyStyleId();
}
