namespace Zephra.UI;

public static class SetUIVisibility
{
    /// <summary>Shows an element with its opening movement, or hides it. Features call it for parts that may not be there.</summary>
    public static void Run(bool visible, UIBase? ui)
    {
        if (visible)
            ui.OrNull()?.Show(withTransition: true);
        else
            ui.OrNull()?.Hide(withTransition: true);
    }
}
