namespace Zephra.UI;

/// <summary>A copy of a template that shows a model in an <see cref="ItemRendererView"/>. It is reused for other models.</summary>
public interface IItemRenderer
{
    event ItemRendererEventHandler? Clicked;

    event ItemRendererEventHandler? Resized;

    RectTransform RectTransform { get; }

    /// <summary>Releases the model.</summary>
    void Reset();
}

public interface IItemRenderer<in TModel> : IItemRenderer
{
    void SetModel(TModel model);
}
