namespace Vyx2.Rooms;

public static class RoomContentUtil
{
    /// <param name="exclude">Objects of this layer keep it; their children do not.</param>
    public static void SetLayerToSelfAndChildren(SceneObject root, int layer, int exclude = -1)
    {
        if (root.Layer != exclude)
            root.Layer = layer;
        foreach (var child in root.Transform.Children)
            SetLayerToSelfAndChildren(child.SceneObject, layer, exclude);
    }
}
