namespace Zephra.UI;

/// <summary>Shows a model in a list or a grid. The same renderer is reused for other models.</summary>
public interface IRenderer
{
    /// <summary>Width divided by height.</summary>
    float AspectRatio { get; }

    Transform Transform { get; }

    SceneObject SceneObject { get; }

    void SetModel(object model);

    bool IsModelEqual(object? modelToCompare);

    /// <summary>Releases the model.</summary>
    void Reset();
}
