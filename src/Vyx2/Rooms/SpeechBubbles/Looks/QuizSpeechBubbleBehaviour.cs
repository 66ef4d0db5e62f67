using System.Numerics;
using Engine.Text;
using Vyx2.Assets;

namespace Vyx2.Rooms;

/// <summary>The speech bubble of a player's podium in the quiz. It is reused for all his messages.</summary>
public sealed class QuizSpeechBubbleBehaviour : BubbleBehaviourBase
{
    private Vector2 defaultSize;

    [Authored]
    private TextGraphic Textfield { get; set; } = null!;

    /// <summary>The element whose height follows the text.</summary>
    [Authored]
    private RectTransform HeightPivot { get; set; } = null!;

    /// <param name="bubbleText">The message.</param>
    /// <param name="reappear">Whether the bubble opens anew.</param>
    /// <param name="shift">How far the bubble moves, so that nothing covers it.</param>
    /// <param name="growsDownwards">Whether further lines cover the speaker, because something lies above the first one.</param>
    public void SetText(string bubbleText, bool reappear, Vector2 shift = default, bool growsDownwards = false) =>
        Say(bubbleText, reappear, shift, growsDownwards).Detach("A podium's bubble was not shown");

    public void SetColors(Color font, Color bubble)
    {
        Textfield.Color = font;
        SetColor(bubble);
    }

    protected override void OnStart()
    {
        base.OnStart();
        defaultSize = HeightPivot.SizeDelta;
        SceneObject.SetActive(false);
    }

    protected override void OnBubbleAnimationCompleted() => SceneObject.SetActive(false);

    private async Task Say(string text, bool reappear, Vector2 shift, bool growsDownwards)
    {
        if (Animator is null)
            await App.Loop.Until(() => Animator is not null, Lifetime);

        if (SceneObject.ActiveSelf)
        {
            Animator!.DisappearWithDelay();
            await App.Loop.NextFrame(Lifetime);
        }

        HeightPivot.SizeDelta = defaultSize;
        SceneObject.SetActive(true);
        Textfield.Text = RichText.Escape(text);
        Fit();
        GiveWay(growsDownwards ? shift with { Y = shift.Y + defaultSize.Y - HeightPivot.Height } : shift);
        Animator!.SetTextDurationAndDisappear(AvatarHelperUtil.CalculateDisplayTimeFromText(text.Length));
        if (reappear)
            Animator.ShowBubble();
        AudioMappingController.Instance.PlaySound(SoundConstants.Speechbubble);
    }

    private void Fit()
    {
        var area = Textfield.RectTransform;
        var height = Textfield.GetPreferredSize(area.Width, float.MaxValue).Y;
        HeightPivot.SetSize(1, height);
        area.SetSize(1, height);
        area.AnchoredPosition = area.AnchoredPosition with { X = 0f };
        Textfield.ForceRebuild();
        HeightPivot.SetSize(0, MathF.Min(defaultSize.X, Textfield.RenderedBounds.Width + HorizontalMargin));
    }
}
