namespace Zephra.UI;

/// <summary>A screen or a part of one that the <see cref="IViewManager"/> opens.</summary>
public interface IView
{
    event Action<IView>? Destroyed;

    void Close();

    /// <summary>Makes another object the parent of the view, which keeps its position relative to the parent.</summary>
    void SetParent(Transform? parent);
}
