using Engine.Tweens;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>With it the player says that he is dressed, and changes his mind. It empties while the time to dress runs out.</summary>
public sealed class DoneButton : ZephraBehaviour
{
    private static readonly Color NormalColor = Color.White;
    private static readonly Color DimmedColor = Color.White.WithAlpha(0.5f);

    private Tween? countdown;

    /// <summary>Says whether the player is ready, or has gone back to his wardrobe.</summary>
    public event Action<bool>? Pressed;

    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private Image Time { get; set; } = null!;

    [Authored]
    private TemplateLocalize Words { get; set; } = null!;

    public void Show(bool isMine)
    {
        SceneObject.SetActive(isMine);
        Button.IsInteractable = isMine;
    }

    /// <param name="left">Seconds.</param>
    /// <param name="whole">The seconds from the beginning.</param>
    public void CountDown(float left, float whole) =>
        countdown = App.Tweens.To(() => MathF.Max(left, 0f), now => Time.FillAmount = StageTime.InSteps(now / whole), 0f, MathF.Max(left, 0f)).SetEase(Ease.Linear).SetTarget(Time);

    public void Hide()
    {
        countdown?.Kill();
        SceneObject.SetActive(false);
        Time.FillAmount = 1f;
        Arm(isReady: false);
    }

    protected override void OnDestroyed() => countdown?.Kill();

    private void Arm(bool isReady)
    {
        Button.Clicked.RemoveAll();
        Button.Clicked.Add(() => Press(!isReady));
        Words.Key = isReady ? "VYX2_DRESSUP_EDIT" : "VYX2_DONE";
        Time.Color = isReady ? DimmedColor : NormalColor;
    }

    private void Press(bool isReady)
    {
        Arm(isReady);
        Pressed?.Invoke(isReady);
        EventBus.Instance.Publish(new ToggleChatInputEvent(isReady));
    }
}
