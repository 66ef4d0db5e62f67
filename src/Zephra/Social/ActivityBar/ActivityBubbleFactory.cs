namespace Zephra.Social;

/// <summary>Knows the icons of the bubbles that announce activities.</summary>
public static class ActivityBubbleFactory
{
    private static readonly StaticState<Dictionary<string, string>> Icons = new(() => []);

    /// <summary>The last style of an activity counts.</summary>
    public static void RegisterIcons(string activityType, string iconStyle) => Icons.Value[activityType] = iconStyle;

    public static string? GetIcon(string activityType) => Icons.Value.GetValueOrDefault(activityType);
}
