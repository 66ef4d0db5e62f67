using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Core;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A creation in the studio. It follows what is changed and deleted elsewhere.</summary>
public class VYX2UgcBrowserItemRenderer : UgcBrowserItemRenderer
{
    private const string Deleted = "deleted";
    private const string Active = "Active";

    private readonly TimeFormatter timeFormatter = new();

    protected virtual bool HasPrivacyToggle => true;

    protected override string LoveFormat => "{0}";

    protected override string CommentFormat => "{0}";

    [Authored]
    private AspectFitter UgcSnapshotAspectRatioFitter { get; set; } = null!;

    [Authored]
    private TextGraphic ViewsCounter { get; set; } = null!;

    [Authored]
    private TextGraphic DurationCounter { get; set; } = null!;

    [Authored]
    private TextGraphic LastEditedDateTextfield { get; set; } = null!;

    [Authored]
    private SceneObject ViewsSceneObject { get; set; } = null!;

    [Authored]
    private SceneObject PlayButtonSceneObject { get; set; } = null!;

    [Authored]
    private SceneObject DurationSceneObject { get; set; } = null!;

    [Authored]
    private SceneObject? PrivacyToggleSceneObject { get; set; }

    /// <summary>Shows while the creation is private.</summary>
    [Authored]
    private Button? PrivacyToggleOnButton { get; set; }

    /// <summary>Shows while the creation is public.</summary>
    [Authored]
    private Button? PrivacyToggleOffButton { get; set; }

    [Authored]
    private SceneObject? VipBadge { get; set; }

    public override void Reset()
    {
        MainButton.IsInteractable = true;
        UgcSnapshot.OrNull()?.SetImageColor(Color.White);
        PrivacyToggleSceneObject.OrNull()?.SetActive(false);
        if (Ugc is not null)
            ShowMovieGroup(Ugc.Type == UGCTypeStrings.Movies);
        base.Reset();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PrivacyToggleOnButton.OrNull()?.Clicked.Add(() => ChangePrivacy(PrivacyToggleOnButton!));
        PrivacyToggleOffButton.OrNull()?.Clicked.Add(() => ChangePrivacy(PrivacyToggleOffButton!));
        UgcPublishedEvent.UgcPublished += OnUgcPublishDataUpdated;
        this.Listen<UgcDeletedEvent>(OnUgcDeleted);
    }

    protected override void OnRemoved()
    {
        UgcPublishedEvent.UgcPublished -= OnUgcPublishDataUpdated;
        base.OnRemoved();
    }

    protected override void OnCreationChanged(UgcInfo shown, Binder bindings)
    {
        UgcSnapshotAspectRatioFitter.Ratio = CreationKinds.Find(shown.Type)?.Studio?.PictureRatio ?? 1f;
        base.OnCreationChanged(shown, bindings);
        bindings.Bind(nameof(shown.OwnerProfile)).To(() => VipBadge.OrNull()?.SetActive(shown.OwnerProfile?.IsMember == true));
        bindings.Bind(nameof(shown.Views)).To(() => ViewsCounter.Text = shown.Views.ToString(CultureInfo.InvariantCulture));
        bindings.Bind(nameof(shown.PrivacyStatus)).To(OnPrivacyStatusChanged);
        DurationCounter.Text = FormattingUtility.FormatSecondsToMinutesAndSeconds(shown.Duration);
        LastEditedDateTextfield.Text = timeFormatter.HowLongAgo(FormattingUtility.ToDate(shown.LastEditedDate).ToLocalTime());
        ShowMovieGroup(shown.Type == UGCTypeStrings.Movies);
        if (shown.LifecycleStatus == Deleted)
            ShowAsDeleted();
    }

    protected override void OnClickedMainButton()
    {
        base.OnClickedMainButton();
        EventBus.Instance.Publish(new ModerationEvent(ModerationEventType.OPEN_UGC_IN_MOD_TOOL, new ModerationUgcPayload(new DisplayUGCRequestData(Ugc?.Id, null))));
    }

    protected virtual void OnPrivacyStatusChanged()
    {
        if (!PrivacyToggleSceneObject.IsAlive() || !PrivacyToggleOnButton.IsAlive() || !PrivacyToggleOffButton.IsAlive() || Ugc is null)
            return;

        var isOffered = HasPrivacyToggle && Ugc.LifecycleStatus == Active && Ugc.Owner == Current.Profile?.Id;
        PrivacyToggleSceneObject.SetActive(isOffered);
        if (!isOffered)
            return;

        PrivacyToggleOffButton.SceneObject.SetActive(Ugc.PrivacyStatus == PrivacyStatusStrings.Public);
        PrivacyToggleOnButton.SceneObject.SetActive(Ugc.PrivacyStatus == PrivacyStatusStrings.Private);
    }

    protected void ChangePrivacy(Button button, string? suggested = null)
    {
        if (Ugc?.Item is { } item)
            UGCHelper.PrivacyEditButtonClicked(button, null, item, CancellationToken.None, suggested);
    }

    private void OnUgcPublishDataUpdated(UgcItem item)
    {
        if (Ugc is not null && Ugc.Id == item.Id)
            Ugc.Update(item);
    }

    private void OnUgcDeleted(UgcDeletedEvent e)
    {
        if (Ugc is null || Ugc.Id != e.UgcId)
            return;

        Ugc.LifecycleStatus = Deleted;
        ShowAsDeleted();
    }

    private void ShowAsDeleted()
    {
        ShowMovieGroup(false);
        PrivacyToggleSceneObject.OrNull()?.SetActive(false);
        MainButton.IsInteractable = false;
        UgcSnapshot.OrNull()?.SetImageColor(UGCHelper.UGC_GRAYED_OUT_COLOR);
    }

    private void ShowMovieGroup(bool isMovie)
    {
        ViewsSceneObject.SetActive(isMovie);
        DurationSceneObject.SetActive(isMovie);
        PlayButtonSceneObject.SetActive(isMovie);
    }
}
