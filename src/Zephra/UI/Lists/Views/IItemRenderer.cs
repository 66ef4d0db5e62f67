namespace Zephra.UI;

/// <summary>A copy of a template that shows one model after the other in an <see cref="ItemRendererView"/>.</summary>
public interface IItemRenderer
{
    event ItemRendererEventHandler? Clicked;

    event ItemRendererEventHandler? Resized;

    RectTransform RectTransform { get; }

    /// <summary>Lets go of the model.</summary>
    void Reset();
}

public interface IItemRenderer<in TModel> : IItemRenderer
{
    void SetModel(TModel model);
}
