/*
 * Instantiates the canvas template without a parent and returns its Canvas component.
 */
using Engine.UI;

namespace Vyx2.UI;

public static class EmptyCanvas
{
    public static Canvas Create() => App.Resources.Load<SceneObject>("templates/EmptyCanvas").Instantiate().Get<Canvas>()!;
}
