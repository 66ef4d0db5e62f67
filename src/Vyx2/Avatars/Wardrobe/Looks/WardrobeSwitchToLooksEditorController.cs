using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Vyx2.Creations;

namespace Vyx2.Avatars;

/// <summary>Blurs the fitting room before the looks editor opens, and removes the blur when it closes.</summary>
public sealed class WardrobeSwitchToLooksEditorController : ZephraBehaviour
{
    private const string Blend = "_Blend";

    private Tween? blending;

    public Material BlurryMaterial { get; set; } = null!;

    /// <summary>The duration of the blurring in seconds.</summary>
    public float Duration { get; set; }

    /// <summary>The camera of the fitting room. The editor opens when it has stopped moving.</summary>
    public Camera Camera { get; set; } = null!;

    protected override void OnAwake()
    {
        this.Listen<WardrobeUIEvent>(HandleUIEvent);
        this.Listen<LooksEvent>(HandleLooksEvent);
    }

    protected override void OnDestroyed()
    {
        blending?.Kill();
        BlurryMaterial.SetFloat(Blend, 0f);
    }

    private void HandleUIEvent(WardrobeUIEvent e)
    {
        if (e.Type == WardrobeUIEvent.EventType.ClickedCreateLookButton)
            AskAndOpenLooks().Detach("The looks editor did not open");
        else if (e.Type == WardrobeUIEvent.EventType.ResumeLookRequested)
            OpenLooks();
    }

    /// <summary>An unsaved look changes the player's clothes, so it opens only if he goes on with it.</summary>
    private async Task AskAndOpenLooks()
    {
        if (UGCManager.FindKept(UGCTypeStrings.Looks) is not null && !await UnsavedWorkQuestion.GoesOn(UGCTypeStrings.Looks))
            UGCManager.DeleteKept(UGCTypeStrings.Looks);

        Lifetime.ThrowIfCancellationRequested();
        OpenLooks();
    }

    private void OpenLooks()
    {
        EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksIsOpening));
        BlendTo(1f, () => WaitForCameraToStopMovingAndOpenLooks().Detach("The looks editor did not open"));
    }

    private void HandleLooksEvent(LooksEvent e)
    {
        if (e.Type == LooksEvent.EventType.LooksIsClosing)
            BlendTo(0f, () => EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksClosed)));
    }

    private void BlendTo(float value, Action onComplete)
    {
        blending?.Kill();
        blending = BlurryMaterial.TweenFloat(Blend, value, Duration).SetEase(Ease.Linear).OnComplete(onComplete);
    }

    private async Task WaitForCameraToStopMovingAndOpenLooks()
    {
        Vector3 before;
        do
        {
            before = Camera.Transform.Position;
            await App.Loop.NextFrame(Lifetime);
        }
        while (!Maths.Same(before, Camera.Transform.Position));

        if (DressingRoomLooks.Instance is { } looks)
            looks.Open();
        else
            EventBus.Instance.Publish(new LooksEvent(LooksEvent.EventType.LooksIsClosing));
    }
}
