using Engine.UI;

namespace Vyx2.Startup;

/// <summary>Restarts the program, so that a player whose game could not start or go on need not close the window.</summary>
public sealed class RestartButton : Component
{
    protected override void OnCreated() => SceneObject.Get<Button>()!.Clicked.Add(App.Platform.Restart);
}
