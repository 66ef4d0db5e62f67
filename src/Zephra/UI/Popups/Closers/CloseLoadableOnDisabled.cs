namespace Zephra.UI;

/// <summary>Closes the screen on the same object when that object is hidden.</summary>
public sealed class CloseLoadableOnDisabled : Component
{
    protected override void OnDisabled() => SceneObject.Get<UILoadable>()?.Close();
}
