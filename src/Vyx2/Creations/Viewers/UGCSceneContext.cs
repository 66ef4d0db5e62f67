using Vyx2.UI;

namespace Vyx2.Creations;

/// <summary>The beginning of a scene that shows a creation.</summary>
public class UGCSceneContext : VyxSceneContext
{
    public UGCViewer? Viewer { get; private set; }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        Viewer = this.Get<UGCViewer>();
    }
}
