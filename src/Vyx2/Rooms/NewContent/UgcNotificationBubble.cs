/*
 * Shows one announcement, a status text or a picture, and plays its animation once. Three things
 * are needed, in any order: the content from Setup, the parts from SetupComponents, and word from
 * the UgcNotificationBubblesController that the avatar is drawn. Each step ends in TryInitialize,
 * and the last one to arrive starts Initialize. OnComplete is raised after the animation,
 * whereupon the controller closes the bubble.
 */
using System.Numerics;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A bubble above an avatar with the player's new status or a picture of his new creation. A click opens it.</summary>
public sealed class UgcNotificationBubble : UILoadable
{
    /// <summary>
    /// This id and the ones below are used to look up the bubble's elements, so they have to match
    /// its layout.
    /// </summary>
    private const string OpenCreationButton = "8c27cb3b-fb82-47aa-adbb-749863c2d928";
    private const string Bubble = "374a201d-e898-40ac-ab48-77be8e19ffa7";
    private const string Status = "42798bff-08da-4d34-89d2-faab14fd8c7c";
    private const string Words = "cd02dc60-43aa-4237-b27f-41cc8c630139";
    private const string Snapshot = "d5ebaf88-ede4-4947-9051-2a82835c0cc9";

    private ContainerUI? animationRoot;
    /// <summary>
    /// Null for an unknown type. The bubble then has size zero and a click does nothing.
    /// </summary>
    private CreationKind? kind;
    private string? snapshotUrl;
    private string? waydText;
    private string? ugcId;
    private bool avatarRendererReady;
    /// <summary>
    /// Readiness can be reported repeatedly, and without this flag each report would start the
    /// animation again.
    /// </summary>
    private bool hasBegun;

    /// <summary>Raised when the bubble has disappeared.</summary>
    public event Action<UgcNotificationBubble>? OnComplete;

    /// <summary>Id of the player who made the creation. Null until the bubble is set up.</summary>
    public string? ProfileId { get; private set; }

    public void Setup(string? ugcType, string? snapshotUrl, string profileId, string? ugcId)
    {
        kind = CreationKinds.Find(ugcType);
        this.snapshotUrl = snapshotUrl;
        ProfileId = profileId;
        this.ugcId = ugcId;
        TryInitialize();
    }

    public void Setup(string waydText, string profileId)
    {
        // Has to be set before the other Setup, which may start Initialize at once; that method
        // chooses between text and picture by this field.
        this.waydText = waydText;
        Setup(UGCTypeStrings.WAYD, null, profileId, null);
    }

    public void SetAvatarRendererReady(bool isReady)
    {
        avatarRendererReady = isReady;
        TryInitialize();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "ugc_notification_bubble";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(OpenCreationButton, OnClicked);
        animationRoot = Part<ContainerUI>(Bubble);
        // Keeps the bubble invisible while its content loads, until the animator takes over.
        animationRoot.Transform.LocalScale = Vector3.Zero;
        TryInitialize();
    }

    protected override void OnDisposed()
    {
        // An animation that ends after this no longer reaches anyone.
        OnComplete = null;
        base.OnDisposed();
    }

    private void TryInitialize()
    {
        if (hasBegun || ProfileId is null || animationRoot is null || !avatarRendererReady)
            return;

        hasBegun = true;
        Initialize(UgcNotificationSnapshotsConfig.Instance!, Lifetime).Detach("A new creation could not be shown above its maker");
    }

    private async Task Initialize(UgcNotificationSnapshotsConfig config, CancellationToken token)
    {
        // Anchors the bubble to the parent's lower left corner, from which the controller measures
        // its position.
        RectTransform.AnchorMin = RectTransform.AnchorMax = Vector2.Zero;
        RectTransform.SizeDelta = kind?.BubbleSize(config) ?? Vector2.Zero;
        if (waydText is not null)
        {
            Part(Status).Visible = true;
            Part<TextUI>(Words).SetText(waydText);
        }
        else
        {
            // Without a picture only the image is hidden; the bubble still plays.
            var picture = await UgcManager.TryGetUgcSnapshot(snapshotUrl, token);
            var snapshotImage = Part<ImageRawUI>(Snapshot);
            snapshotImage.SetTexture(picture);
            snapshotImage.Visible = picture is not null;
        }

        // Without the bubble's background the text would seem to float in the air.
        await App.Loop.Until(() => GetComponentByName<ImageUI>("Ground")!.IsFullyLoaded(), token);
        // Started only after loading, so that slow loading does not use up the display time.
        SpeechBubbleAnimator.Play(animationRoot!.SceneObject, config.Duration).OnComplete += () => OnComplete?.Invoke(this);
    }

    private void OnClicked() => kind?.Open(ugcId, ProfileId!);
}
