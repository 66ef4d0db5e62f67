/*
 * Keeps two separate tables, one from activity type to bubble class and one to icon style, and
 * uses both to open a bubble in the activity bar's layer.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Creates the bubbles that announce activities. A later registration for the same type replaces the earlier one.</summary>
public static class ActivityBubbleFactory
{
    private static readonly StaticState<Dictionary<string, Type>> Bubbles = new(() => []);
    private static readonly StaticState<Dictionary<string, string>> Icons = new(() => []);

    public static void Register(string activityType, Type bubbleType) => Bubbles.Value[activityType] = bubbleType;

    public static void RegisterIcons(string activityType, string iconStyle) => Icons.Value[activityType] = iconStyle;

    public static UILoadable Create(UIBase parent, ActivityBarItemModel model)
    {
        var activityType = model.GetActivityType();
        // An unregistered type takes the class registered under DEFAULT_TYPE, and ActivityBubble
        // if there is none.
        var type = Bubbles.Value.GetValueOrDefault(activityType) ?? Bubbles.Value.GetValueOrDefault(ActivityType.DEFAULT_TYPE) ?? typeof(ActivityBubble);
        // The icon has no such fallback: an activity type without its own entry passes null.
        return ActivityUIBase.Open(type, UIConfig.FixedLayers.ActivityBar, parent.Transform, model, ActivityUIBase.ParameterIcon, Icons.Value.GetValueOrDefault(activityType));
    }
}
