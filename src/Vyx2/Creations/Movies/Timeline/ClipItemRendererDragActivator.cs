using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Notices when a clip is held still long enough to be lifted.</summary>
public sealed class ClipItemRendererDragActivator : Component, IPressHandler
{
    private double pressTime;
    private float initialPosX;

    public event Action<ClipItemRendererDragActivator>? OnDragActivated;

    public ClipDragConfig ClipDragConfig { get; set; } = null!;

    public ClipItemRenderer ClipItemRenderer { get; set; } = null!;

    /// <summary>The press that may become a drag.</summary>
    public PointerEvent? EventData { get; private set; }

    public void ActivateDragging() => OnDragActivated?.Invoke(this);

    public void OnPointerDown(PointerEvent e)
    {
        if (!e.IsPrimary)
            return;

        (EventData, initialPosX, pressTime) = (e, Transform.Position.X, App.Clock.RealTime);
        Enabled = true;
    }

    public void OnPointerUp(PointerEvent e) => Enabled = false;

    protected override void OnCreated() => Enabled = false;

    /// <summary>Where the row has scrolled under the pointer, the player wanted nothing else.</summary>
    protected override void OnFrame()
    {
        if (App.Clock.RealTime - pressTime < ClipDragConfig.HoldDurationBeforeStartingDrag)
            return;

        Enabled = false;
        if (Maths.Same(Transform.Position.X, initialPosX))
            ActivateDragging();
    }
}
