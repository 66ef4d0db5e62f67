namespace Zephra.UI;

public static class SetUIVisibility
{
    /// <summary>Shows an element with its opening animation, or hides it. Does nothing if the element is missing.</summary>
    public static void Run(bool visible, UIBase? ui)
    {
        if (visible)
            ui.OrNull()?.Show(withTransition: true);
        else
            ui.OrNull()?.Hide(withTransition: true);
    }
}
