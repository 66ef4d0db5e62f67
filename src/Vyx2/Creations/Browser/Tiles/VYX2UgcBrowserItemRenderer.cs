/*
 * Fills a studio tile from the creation it is given and keeps it in step with that creation.
 * OnCreationChanged binds properties of the creation to the parts of the tile that depend on them.
 * The lifecycle handler decides whether the tile can be pressed and then calls the privacy
 * handler, which also runs when the privacy or the player's standing changes. Both privacy buttons
 * lead through ChangePrivacy to UGCHelper. Parts declared nullable may be missing from a template
 * and are then skipped.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Core;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A tile that shows a creation in the studio.</summary>
public class VYX2UgcBrowserItemRenderer : UgcBrowserItemRenderer
{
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

    /// <summary>Visible while the creation is private.</summary>
    [Authored]
    private Button? PrivacyToggleOnButton { get; set; }

    /// <summary>Visible while the creation is public.</summary>
    [Authored]
    private Button? PrivacyToggleOffButton { get; set; }

    [Authored]
    private SceneObject? VipBadge { get; set; }

    public override void Reset()
    {
        // Hidden first, so that the toggle of the previous creation does not linger until
        // OnPrivacyStatusChanged has decided about the next one.
        PrivacyToggleSceneObject.OrNull()?.SetActive(false);
        base.Reset();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // This can arrive while the tile shows no creation; the handler then returns at its null
        // check.
        this.Listen<StandingEvent>(_ => OnPrivacyStatusChanged());
        PrivacyToggleOnButton.OrNull()?.Clicked.Add(() => ChangePrivacy(PrivacyToggleOnButton!));
        PrivacyToggleOffButton.OrNull()?.Clicked.Add(() => ChangePrivacy(PrivacyToggleOffButton!));
    }

    protected override void OnCreationChanged(UgcInfo shown, Binder bindings)
    {
        // A kind that is unknown or has no studio gets a square picture.
        UgcSnapshotAspectRatioFitter.Ratio = CreationKinds.Find(shown.Type)?.Studio?.PictureRatio ?? 1f;
        base.OnCreationChanged(shown, bindings);
        // A creation whose owner's profile is null shows no badge; the binding decides again when
        // the profile changes.
        bindings.Bind(nameof(shown.OwnerProfile)).To(() => VipBadge.OrNull()?.SetActive(shown.OwnerProfile?.IsMember == true));
        bindings.Bind(nameof(shown.Views)).To(() => ViewsCounter.Text = shown.Views.ToString(CultureInfo.InvariantCulture));
        bindings.Bind(nameof(shown.PrivacyStatus)).To(OnPrivacyStatusChanged);
        // One binding writes both texts, so the duration is refreshed together with the edit date.
        bindings.Bind(nameof(shown.LastEditedDate)).To(() =>
        {
            DurationCounter.Text = FormattingUtility.FormatSecondsToMinutesAndSeconds(shown.Duration);
            LastEditedDateTextfield.Text = timeFormatter.HowLongAgo(FormattingUtility.ToDate(shown.LastEditedDate).ToLocalTime());
        });
        bindings.Bind(nameof(shown.LifecycleStatus)).To(OnLifecycleStatusChanged);
    }

    protected override void OnClickedMainButton()
    {
        base.OnClickedMainButton();
        EventBus.Instance.Publish(new ModerationEvent(ModerationEventType.OPEN_UGC_IN_MOD_TOOL, new ModerationUgcPayload(new DisplayUGCRequestData(Ugc?.Id, null))));
    }

    protected virtual void OnPrivacyStatusChanged()
    {
        // The toggle needs all three parts, so a template that lacks one of them leaves it as it
        // is.
        if (!PrivacyToggleSceneObject.IsAlive() || !PrivacyToggleOnButton.IsAlive() || !PrivacyToggleOffButton.IsAlive() || Ugc is null)
            return;

        // Only the owner of an active creation gets the toggle. Without a current profile the id
        // is null, which does not match a creation that has an owner.
        var isOffered = HasPrivacyToggle && Ugc.LifecycleStatus == Active && Ugc.Owner == Current.Profile?.Id;
        PrivacyToggleSceneObject.SetActive(isOffered);
        if (!isOffered)
            return;

        // Hiding by parents outweighs the stored status: a public creation that is hidden shows
        // the button for private ones. If it is not hidden and its status is neither public nor
        // private, both buttons are off.
        var isHidden = UGCHelper.IsHiddenByParents(Ugc);
        PrivacyToggleOffButton.SceneObject.SetActive(Ugc.PrivacyStatus == PrivacyStatusStrings.Public && !isHidden);
        PrivacyToggleOnButton.SceneObject.SetActive(Ugc.PrivacyStatus == PrivacyStatusStrings.Private || isHidden);
    }

    /// <summary>
    /// Does nothing while the tile has no item. The two buttons wired in OnCreated suggest no
    /// privacy; a derived tile can pass one, which is handed on to UGCHelper.
    /// </summary>
    protected void ChangePrivacy(Button button, string? suggested = null)
    {
        if (Ugc?.Item is { } item)
            UGCHelper.PrivacyEditButtonClicked(button, null, item, CancellationToken.None, suggested);
    }

    private void OnLifecycleStatusChanged()
    {
        // Reached through a binding on the shown creation, which is why Ugc is taken to be set
        // here.
        var isDeleted = Ugc!.LifecycleStatus == UgcInfo.Deleted;
        // A deleted movie loses its views, duration and play button, like a creation that is not a
        // movie.
        ShowMovieGroup(!isDeleted && Ugc.Type == UGCTypeStrings.Movies);
        MainButton.IsInteractable = !isDeleted;
        UgcSnapshot.OrNull()?.SetImageColor(isDeleted ? UGCHelper.UGC_GRAYED_OUT_COLOR : Color.White);
        // The toggle depends on the lifecycle too, so it has to be decided again here; a creation
        // that stops being active loses it.
        OnPrivacyStatusChanged();
    }

    private void ShowMovieGroup(bool isMovie)
    {
        ViewsSceneObject.SetActive(isMovie);
        DurationSceneObject.SetActive(isMovie);
        PlayButtonSceneObject.SetActive(isMovie);
    }
}
