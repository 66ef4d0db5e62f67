namespace Engine.UI;

/// <summary>Places rectangles after the layout has measured an axis. Parents are arranged before their children.</summary>
public interface ILayoutController
{
    void Arrange(int axis);
}
