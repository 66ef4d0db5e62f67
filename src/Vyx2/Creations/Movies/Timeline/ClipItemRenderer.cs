using System.Numerics;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Quests;

namespace Vyx2.Creations;

/// <summary>A clip in the timeline: its picture, number and length. The longer it plays, the wider it is.</summary>
public sealed class ClipItemRenderer : Component
{
    private const float ScaleInDuration = 0.3f;
    private const float MusicNodeTweenDuration = 0.15f;
    private const float MusicNodeScale = 1.5f;

    private Tween? sizeTween;
    private float height;

    public Action<ClipItemRenderer>? OnClickedCallback { get; set; }

    /// <summary>Called when the clip was deleted and is no longer seen.</summary>
    public Action<ClipItemRenderer>? OnReadyToBeDestroyedCallback { get; set; }

    public Action<ClipItemRenderer>? OnLengthChangedCallback { get; set; }

    public ClipItemRendererDragActivator DragActivator { get; set; } = null!;

    public ClipDragConfig ClipDragConfig { get; set; } = null!;

    public Button MainItemRendererButton { get; set; } = null!;

    /// <summary>Shown only while the clip is edited, with the playhead and the end that can be pulled.</summary>
    public SceneObject SelectionImage { get; set; } = null!;

    public RawImage RawImage { get; set; } = null!;

    public TextGraphic DurationText { get; set; } = null!;

    public TextGraphic FrameNumberTextfield { get; set; } = null!;

    public SceneObject MusicIcon { get; set; } = null!;

    public Image Progress { get; set; } = null!;

    public RectTransform Playhead { get; set; } = null!;

    /// <summary>What is seen of a clip, but for the place that it takes.</summary>
    public CanvasGroup Looks { get; set; } = null!;

    /// <summary>Shown in the place that a carried clip has left.</summary>
    public SceneObject Gap { get; set; } = null!;

    public float WidthOfSecond { get; set; } = 62f;

    /// <summary>That of the shortest clips, which must still be hit.</summary>
    public float LeastWidth { get; set; } = 90f;

    /// <summary>Whether this is the copy that keeps the place of a clip that is carried.</summary>
    [NotAuthored]
    public bool IsClone { get; set; }

    /// <summary>Whether the timeline listens to this renderer, which it does for good.</summary>
    [NotAuthored]
    public bool HasInitialized { get; set; }

    [NotAuthored]
    public MovieClip? Clip
    {
        get;
        set
        {
            StopFollowing(field);
            field = value;
            if (value is null)
                return;

            value.OnTextureChanged += ShowTexture;
            value.OnDurationChanged += ShowNewDuration;
            value.OnClipIndexChanged += ShowIndex;
            value.OnClipMusicChanged += ShowMusicChange;
            SetDurationOnText(value);
            ShowTexture(value);
            MusicIcon.SetActive(value.GetHasMusic());
            sizeTween?.Kill();
            RectTransform.SetSize(FullSize);
        }
    }

    private Vector2 FullSize => new(MathF.Max(LeastWidth, WidthOfSecond * (Clip?.GetDuration() ?? 0f)), height);

    public RectTransform GetLayoutRect() => RectTransform;

    /// <summary>Lets go of the clip, whose picture stays until the renderer gets another one.</summary>
    public void ForgetClip() => Clip = null;

    public void IsSelected(bool isSelected) => SelectionImage.SetActive(isSelected);

    public void SetProgress(float value)
    {
        Progress.FillAmount = value;
        Playhead.AnchorMin = Playhead.AnchorMin with { X = Progress.FillAmount };
        Playhead.AnchorMax = Playhead.AnchorMax with { X = Progress.FillAmount };
    }

    public void ScaleIn()
    {
        var fullSize = FullSize;
        RectTransform.SetSize(0, 0f);
        TweenSize(fullSize, () => { });
    }

    /// <summary>The neighbours close up while the clip shrinks.</summary>
    public void ScaleDownAndDisappear()
    {
        (DurationText.Text, FrameNumberTextfield.Text) = ("", "");
        TweenSize(RectTransform.Size with { X = 0f }, () =>
        {
            SelectionImage.SetActive(false);
            OnReadyToBeDestroyedCallback?.Invoke(this);
        });
    }

    public void IsBeingDragged(bool isDragged) => RawImage.Color = isDragged ? ClipDragConfig.ColorWhenDragged : Color.White;

    public void CloneIsBeingDragged(bool isDragged)
    {
        RawImage.Color = isDragged ? ClipDragConfig.ColorInTimelineWhenDragged : Color.White;
        Looks.Alpha = isDragged ? 0f : 1f;
        Gap.SetActive(isDragged);
    }

    public void CloneAppearance(ClipItemRenderer other)
    {
        (FrameNumberTextfield.Text, DurationText.Text) = (other.FrameNumberTextfield.Text, other.DurationText.Text);
        MusicIcon.SetActive(other.MusicIcon.ActiveSelf);
    }

    protected override void OnCreated()
    {
        height = RectTransform.Height;
        MainItemRendererButton.Clicked.Add(OnClicked);
        SelectionImage.SetActive(false);
        RawImage.Color = Color.White;
    }

    protected override void OnRemoved()
    {
        sizeTween?.Kill();
        if (MainItemRendererButton.IsAlive())
            MainItemRendererButton.Clicked.Remove(OnClicked);
        StopFollowing(Clip);
    }

    private void StopFollowing(MovieClip? clip)
    {
        clip?.OnTextureChanged -= ShowTexture;
        clip?.OnDurationChanged -= ShowNewDuration;
        clip?.OnClipIndexChanged -= ShowIndex;
        clip?.OnClipMusicChanged -= ShowMusicChange;
    }

    private void OnClicked()
    {
        OnClickedCallback?.Invoke(this);
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_8_ClickClipBorad).Detach("The intro quest did not hear of a clip");
    }

    private void ShowTexture(MovieClip clip) => RawImage.Texture = clip.CurrentTexture;

    private void ShowNewDuration(MovieClip clip)
    {
        SetDurationOnText(clip);
        TweenSize(FullSize, () => { });
        OnLengthChangedCallback?.Invoke(this);
    }

    private void ShowIndex(int index) => FrameNumberTextfield.Text = $"{index + 1}";

    private void ShowMusicChange(bool hasMusic)
    {
        MusicIcon.SetActive(hasMusic);
        if (!hasMusic)
            return;

        var pulse = new Sequence();
        pulse.Append(MusicIcon.Transform.TweenScale(MusicNodeScale, MusicNodeTweenDuration).SetEase(Ease.InSine));
        pulse.Append(MusicIcon.Transform.TweenScale(1f, MusicNodeTweenDuration).SetEase(Ease.OutSine));
    }

    private void SetDurationOnText(MovieClip clip)
    {
        var time = clip.GetDuration().ToString(Managers.LocalizationManager.FormattingCulture);
        var format = Managers.LocalizationManager.Translate("VYX2_SEC");
        try
        {
            DurationText.Text = string.Format(Managers.LocalizationManager.FormattingCulture, format, time);
        }
        catch (FormatException e)
        {
            DurationText.Text = time;
            Report.Exception(e, $"ClipItemRenderer::SetDurationOnText - Could not format locale: ''{format})'' with time: ''{time}''");
        }
    }

    private void TweenSize(Vector2 size, Action onComplete)
    {
        sizeTween?.Kill();
        sizeTween = RectTransform.TweenSizeDelta(size, ScaleInDuration).SetEase(Ease.OutSine).OnComplete(onComplete);
    }
}
