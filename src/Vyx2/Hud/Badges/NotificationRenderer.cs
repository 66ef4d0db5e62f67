/*
 * Loads the badge's layout and leaves the choice between icon and text to a
 * NotificationRendererHandler. ShowIcon and ShowText may be called right after opening, since the
 * handler remembers the request until SetupComponents gives it the loaded parts.
 */
using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>The pulsing badge on a button that says that something new waits there.</summary>
public sealed class NotificationRenderer : UILoadable
{
    private const string Sign = "1ff20647-ec33-44e5-881f-4b02fdd4fe15";
    private const string Count = "9752c39d-edcf-42af-aee1-7a6837d6ccce";

    private readonly NotificationRendererHandler handler = new();
    private Tween? pulse;

    public void ShowIcon() => handler.ShowIcon();

    public void ShowText(string textValueOverride) => handler.ShowText(textValueOverride);

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "notification_renderer";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The background must be in the layout, while the icon and the text may be missing.
        handler.Initialize(
            GetComponentByName<ImageUI>("Background")!,
            GetComponentById<ImageUI>(Sign),
            GetComponentById<TextUI>(Count));
        // A loop count of -1 repeats without end, so OnDisposed has to kill the tween.
        pulse = Transform.TweenScale(1.2f, 1f).SetLoops(-1, yoyo: true);
    }

    protected override void OnDisposed()
    {
        // There is no tween yet if the badge is disposed before its setup.
        pulse?.Kill();
        handler.Dispose();
        base.OnDisposed();
    }
}
