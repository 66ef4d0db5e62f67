namespace Zephra.UI;

/// <summary>A screen or a part of one that the <see cref="IViewManager"/> opens.</summary>
public interface IView
{
    event Action<IView>? Destroyed;

    void Close();

    /// <summary>Moves the view below another object, in whose space it then stands.</summary>
    void SetParent(Transform? parent);
}
