namespace Vyx2.Hud;

/// <summary>Lists the overlays that are shown in its scene; see <see cref="PersistentUIType"/>.</summary>
public sealed class PersistentUIController : ZephraBehaviour
{
    [Authored]
    private PersistentUIType[] UiToShow { get; set; } = [];

    public void Refresh() => PersistentUIManager.Instance.ShowUISet(UiToShow);

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
    }
}
