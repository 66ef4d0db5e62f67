namespace Engine.UI;

/// <summary>Places rectangles when layout has measured an axis; parents come before their children.</summary>
public interface ILayoutController
{
    void Arrange(int axis);
}
