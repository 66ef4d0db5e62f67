namespace Zephra.UI;

/// <summary>Shows one model after the other in a list or a grid.</summary>
public interface IRenderer
{
    /// <summary>Width over height.</summary>
    float AspectRatio { get; }

    Transform Transform { get; }

    SceneObject SceneObject { get; }

    void SetModel(object model);

    bool IsModelEqual(object? modelToCompare);

    /// <summary>Lets go of the model.</summary>
    void Reset();
}
