namespace Zephra.UI;

/// <summary>Closes the screen that it stands on when the screen is hidden.</summary>
public sealed class CloseLoadableOnDisabled : Component
{
    protected override void OnDisabled() => SceneObject.Get<UILoadable>()?.Close();
}
