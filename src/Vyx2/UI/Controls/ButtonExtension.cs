using Engine.UI;

namespace Vyx2.UI;

public static class ButtonExtension
{
    public static Button Setup(this Button button, Action onClick)
    {
        button.Clicked.Add(onClick);
        return button;
    }

    public static Button Setup(this Button button, Action onClick, bool activeState)
    {
        button.SceneObject.SetActive(activeState);
        return button.Setup(onClick);
    }

    /// <summary>Removes a handler. It must be equal to the one that was added; a second lambda expression with the same code is not.</summary>
    public static Button TearDown(this Button button, Action onClick)
    {
        button.Clicked.Remove(onClick);
        return button;
    }
}
