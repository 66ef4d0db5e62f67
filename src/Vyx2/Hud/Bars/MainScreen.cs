using Engine.UI;

namespace Vyx2.Hud;

public static class MainScreen
{
    private static readonly PersistentUIType[] Upper = [PersistentUIType.MainUITopLeft, PersistentUIType.MainUITopRight];

    /// <summary>The buttons and cards of the main screen that cover the room, except those at the lower edge.</summary>
    public static IEnumerable<Component> Parts
    {
        get
        {
            foreach (var type in Upper)
            {
                if (PersistentUIManager.Instance.IsShown(type) && PersistentUIManager.Instance.PersistentUiIsReady(type, out var corner))
                {
                    foreach (var part in FindSolid(corner!))
                        yield return part;
                }
            }

            foreach (var child in Managers.UIManager.Layers.SelectMany(static layer => layer.Children))
            {
                if (child.SceneObject.Get<PartOfMainScreen>() is { IsVisible: true })
                {
                    foreach (var part in FindSolid(child))
                        yield return part;
                }
            }
        }
    }

    /// <summary>Finds the elements that take clicks, because only they block what lies below them.</summary>
    private static IEnumerable<Graphic> FindSolid(Transform node)
    {
        if (!node.SceneObject.ActiveInHierarchy)
            return [];

        return node.SceneObject.Get<Graphic>() is { TakesHits: true, IsActiveAndEnabled: true } graphic ? [graphic] : node.Children.SelectMany(FindSolid);
    }
}
