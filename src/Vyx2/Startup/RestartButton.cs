using Engine.UI;

namespace Vyx2.Startup;

/// <summary>Lets a player whose game could not start, or go on, begin anew without closing the window.</summary>
public sealed class RestartButton : Component
{
    protected override void OnCreated() => SceneObject.Get<Button>()!.Clicked.Add(App.Platform.Restart);
}
