using System.Numerics;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Quests;

namespace Vyx2.Creations;

/// <summary>A clip in the timeline, with its picture, number and duration. Its width depends on the duration.</summary>
public sealed class ClipItemRenderer : Component
{
    private const float ScaleInDuration = 0.3f;
    private const float MusicNodeTweenDuration = 0.15f;
    private const float MusicNodeScale = 1.5f;

    private Tween? sizeTween;
    private float height;

    public Action<ClipItemRenderer>? OnClickedCallback { get; set; }

    /// <summary>Called when the clip has been deleted and has shrunk to nothing.</summary>
    public Action<ClipItemRenderer>? OnReadyToBeDestroyedCallback { get; set; }

    public Action<ClipItemRenderer>? OnLengthChangedCallback { get; set; }

    public ClipItemRendererDragActivator DragActivator { get; set; } = null!;

    public ClipDragConfig ClipDragConfig { get; set; } = null!;

    public Button MainItemRendererButton { get; set; } = null!;

    /// <summary>The frame of the selected clip, with its playhead and the grip for its duration.</summary>
    public SceneObject SelectionImage { get; set; } = null!;

    public RawImage RawImage { get; set; } = null!;

    public TextGraphic DurationText { get; set; } = null!;

    public TextGraphic FrameNumberTextfield { get; set; } = null!;

    public SceneObject MusicIcon { get; set; } = null!;

    public Image Progress { get; set; } = null!;

    public RectTransform Playhead { get; set; } = null!;

    /// <summary>Everything that is visible of the clip. It can be hidden while the clip keeps its place.</summary>
    public CanvasGroup Looks { get; set; } = null!;

    /// <summary>The empty frame that is shown in the old place of a clip that is being dragged.</summary>
    public SceneObject Gap { get; set; } = null!;

    public float WidthOfSecond { get; set; } = 62f;

    /// <summary>The smallest width, so that short clips can still be clicked.</summary>
    public float LeastWidth { get; set; } = 90f;

    /// <summary>Whether this is the copy that keeps the old place of a clip that is being dragged.</summary>
    [NotAuthored]
    public bool IsClone { get; set; }

    /// <summary>Whether the timeline has subscribed to this renderer. It does so once, since renderers are reused.</summary>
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

    /// <summary>Disconnects the clip. Its picture stays until the renderer gets another clip.</summary>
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

    /// <summary>Shrinks the deleted clip to nothing, so that its neighbours close the gap gradually.</summary>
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
