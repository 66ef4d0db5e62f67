using Engine.UI;

namespace Vyx2.Hud;

public static class MainScreen
{
    private static readonly PersistentUIType[] Upper = [PersistentUIType.MainUITopLeft, PersistentUIType.MainUITopRight];

    /// <summary>The buttons and cards that lie over a room, without those at its lower edge.</summary>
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

    /// <summary>What takes clicks is in the way of what lies below it.</summary>
    private static IEnumerable<Graphic> FindSolid(Transform node)
    {
        if (!node.SceneObject.ActiveInHierarchy)
            return [];

        return node.SceneObject.Get<Graphic>() is { TakesHits: true, IsActiveAndEnabled: true } graphic ? [graphic] : node.Children.SelectMany(FindSolid);
    }
}
