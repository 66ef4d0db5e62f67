/*
 * Asks the enabled layout elements of an object for one kind of size along one axis and reduces
 * their answers to a single number. Read does the choosing, and the public methods raise its
 * result to at least zero, so callers never see the -1 that means no element had a wish.
 */
namespace Engine.UI;

/// <summary>Combines the sizes that the components of a rectangle want.</summary>
public static class LayoutSizes
{
    public static float Min(RectTransform rect, int axis) => MathF.Max(0f, Read(rect, axis, Size.Min));

    /// <summary>The preferred size, which is never less than the minimum.</summary>
    public static float Preferred(RectTransform rect, int axis) => MathF.Max(Min(rect, axis), Read(rect, axis, Size.Preferred));

    public static float Flexible(RectTransform rect, int axis) => MathF.Max(0f, Read(rect, axis, Size.Flexible));

    private enum Size
    {
        Min,
        Preferred,
        Flexible,
    }

    private static float Read(RectTransform rect, int axis, Size size)
    {
        var result = -1f;
        var priority = int.MinValue;
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].Enabled || element.LayoutPriority < priority)
                continue;

            var value = size switch
            {
                Size.Min => element.MinSize(axis),
                Size.Preferred => element.PreferredSize(axis),
                _ => element.FlexibleSize(axis),
            };
            // Skipping before the priority is raised keeps a silent element from hiding others: 50
            // at priority 0 survives -1 at priority 1, but gives way to 30 at priority 1.
            if (value < 0f)
                continue;

            result = element.LayoutPriority > priority ? value : MathF.Max(result, value);
            priority = element.LayoutPriority;
        }

        return result;
    }
}
