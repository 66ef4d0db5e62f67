namespace Zephra.UI;

public enum UIEventType
{
    SHOW = 0,
    CLOSE = 1,

    /// <summary>Shows a screen that is open but hidden.</summary>
    SET_VISIBLE = 2,
}
