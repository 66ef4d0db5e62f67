using Zephra.UI;

namespace Zephra.Widgets;

/// <summary>Makes what a widget consists of. Such parts fill their parent and never get into a written layout.</summary>
internal static class WidgetParts
{
    public static T AddPart<T>(this Transform parent, string name)
        where T : Component, new()
    {
        var part = new SceneObject(name, parent, rect: true);
        ((RectTransform)part.Transform).FitToParent();
        return part.AddComponent<T>();
    }

    public static T AddElement<T>(this Transform parent, string name)
        where T : UIBase
    {
        var element = UIBaseElementsMap.Create<T>(parent);
        element.SceneObject.Name = name;
        element.FromLayout = false;
        element.RectTransform.FitToParent();
        return element;
    }
}
