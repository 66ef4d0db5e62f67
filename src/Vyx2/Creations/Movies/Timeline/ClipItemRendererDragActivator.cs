using System.Collections;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Detects when a clip has been held long enough to be dragged to another place.</summary>
public sealed class ClipItemRendererDragActivator : Component, IPressHandler
{
    private Routine? startInteractionTimer;
    private float initialPosX;

    public event Action<ClipItemRendererDragActivator>? OnDragActivated;

    public ClipDragConfig ClipDragConfig { get; set; } = null!;

    public ClipItemRenderer ClipItemRenderer { get; set; } = null!;

    /// <summary>The press that may become a drag.</summary>
    public PointerEvent? EventData { get; private set; }

    public void ActivateDragging() => OnDragActivated?.Invoke(this);

    public void OnPointerDown(PointerEvent e)
    {
        if (!e.IsPrimary || e.Dragged.OrNull()?.Get<ClipEndGrip>() is not null)
            return;

        (EventData, initialPosX) = (e, Transform.Position.X);
        startInteractionTimer?.Stop();
        startInteractionTimer = StartRoutine(ActivateWhenHeld());
    }

    public void OnPointerUp(PointerEvent e)
    {
        startInteractionTimer?.Stop();
        startInteractionTimer = null;
    }

    /// <summary>Starts dragging the clip after a while, unless the timeline was scrolled meanwhile.</summary>
    private IEnumerator ActivateWhenHeld()
    {
        for (var start = App.Clock.RealTime; App.Clock.RealTime - start < ClipDragConfig.HoldDurationBeforeStartingDrag;)
            yield return null;
        if (Maths.Same(Transform.Position.X, initialPosX))
            ActivateDragging();
    }
}
