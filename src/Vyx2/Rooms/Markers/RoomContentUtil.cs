namespace Vyx2.Rooms;

public static class RoomContentUtil
{
    /// <param name="exclude">Objects on this layer stay there. Their children are still moved to the new layer.</param>
    public static void SetLayerToSelfAndChildren(SceneObject root, int layer, int exclude = -1)
    {
        if (root.Layer != exclude)
            root.Layer = layer;
        foreach (var child in root.Transform.Children)
            SetLayerToSelfAndChildren(child.SceneObject, layer, exclude);
    }
}
