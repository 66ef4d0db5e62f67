/*
 * Gives the layout's image an optional icon style, then turns a click on the button into a bar
 * event that carries the activity's payload.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A bubble that announces an activity for a few seconds.</summary>
public sealed class ActivityBubble() : ActivityUIBase(Layout)
{
    public const string Layout = "activity_bar_bubble";

    private const string ICON_ID = "67ff6a56-ee2a-4d01-8eb6-78c4598eac94";
    private const string BUTTON_ID = "46cbc397-49b3-448a-aa25-3fc05c7d48d9";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Without a style the icon stays as the layout has it.
        if (IconStyle is not null)
            GetComponentById<ImageUI>(ICON_ID)?.SetStyle(Managers.StyleManager.GetStyle(IconStyle, this));
        CloseWith(BUTTON_ID, () => new ActivityBarEvent(ActivityBarEventType.BUBBLE_CLICKED, Payload));
    }
}
