using Engine.Tweens;
using Engine.UI;
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.MiniGames;

/// <summary>The button with which a player finishes dressing, or returns to the wardrobe. It empties while his time runs out.</summary>
public sealed class DoneButton : ZephraBehaviour
{
    private static readonly Color NormalColor = Color.White;
    private static readonly Color DimmedColor = Color.White.WithAlpha(0.5f);

    private Tween? countdown;

    /// <summary>Raised when the button is clicked. The argument is true if the player is ready, and false if he returns to the wardrobe.</summary>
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

    /// <param name="left">The remaining time in seconds.</param>
    /// <param name="whole">The full time in seconds.</param>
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
