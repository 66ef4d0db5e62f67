namespace Vyx2.Hud;

/// <summary>Says which overlays its scene wants.</summary>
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
