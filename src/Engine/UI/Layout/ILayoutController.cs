namespace Engine.UI;

/// <summary>Places rectangles when layout has measured an axis; parents come before their children.</summary>
public interface ILayoutController
{
    void Arrange(int axis);
}

/// <summary>Places the children of its object, so that a change in one of them concerns all.</summary>
public interface ILayoutGroup : ILayoutController;

/// <summary>Gives its own rectangle a size, before the other controllers of the object place anything.</summary>
public interface ILayoutSelfController : ILayoutController;

/// <summary>Can take its object out of the group around it.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
