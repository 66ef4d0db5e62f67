/*
 * Fills one row with the date, the other player and the state of a gift, and turns clicks into the
 * gift popup or a profile event. RenderModel stores the other player's profile, which OpenProfile
 * uses later. The picture arrives afterwards through ShowPreview, so the row may hold a different
 * gift by then.
 */
using System.Globalization;
using System.Numerics;
using Vyx2.Hud;
using Vyx2.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A row of the gift centre. The content of a gift that the player has not opened yet is not shown.</summary>
public sealed class GiftCenterReceivedRenderer : ItemListRendererBase
{
    private const float RowHeight = 140f;

    private Profile? giftProfile;
    private ButtonUI openButton = null!;
    private VipBadge vipBadge = null!;
    private VYX2GameContentSnapshotUI preview = null!;

    public override string GetResourceId() => "gift_center_received";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => RectTransform.SizeDelta = new Vector2(panel.Width, RowHeight);

    public override void RenderModel()
    {
        if (Model is not Gift gift)
            return;

        // A time without an offset is read as UTC, and one with an offset is converted to it. A
        // missing or unreadable time leaves the date empty.
        var isDated = DateTime.TryParse(gift.GivenAt, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var givenAt);
        Part<TextUI>("date").SetText(isDated ? givenAt.ToDaysAgoString() : "");

        var record = gift.RecordOfOther();
        // A record without a name counts as a deleted player: the profile stays null, and
        // OpenProfile then does nothing.
        giftProfile = string.IsNullOrEmpty(record?.Name) ? null : Managers.ProfileManager.ConvertAndAddProfile(record);
        GiftParty.Show(gift, giftProfile, Part<AvatarSnapshotUI>("face"), Part<TextUI>("name"));
        vipBadge.UpdateStatus(giftProfile?.IsMember ?? record?.Membership?.IsVIP == true);

        var isRevealed = gift.State == GiftsService.GiftState.Opened || gift.IsFromPlayer();
        openButton.SetLocalizeKey(isRevealed ? "VYX2_VIEW" : "VYX2_GIFTS_OPEN");
        Part("history").Visible = isRevealed;
        Part("unopened").Visible = !isRevealed;
        // The picture of the gift shown before must go first, since an unopened gift gets no new
        // one.
        preview.Clean();
        if (isRevealed)
            ShowPreview(gift).Detach("A gift that came could not be shown");
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        RegisterDependency<TextAsset>("vip_tiers", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        preview = Part<VYX2GameContentSnapshotUI>("preview");
        vipBadge = UIFactory.CreateVipBadge(Part("vip").RectTransform, DontDestroy);
        openButton = this.OnClick("open", OpenGift)!;
        this.OnClick("profile", OpenProfile);
    }

    private async Task ShowPreview(Gift gift)
    {
        // The wait can outlast this gift's time in the row, so Model is compared again before
        // drawing.
        var picture = await GiftPreview.Of(gift.GiftItem, Lifetime);
        if (Model == gift)
            preview.ShowColourableTexture(picture.Key, picture.Colors);
    }

    private void OpenGift()
    {
        if (Model is Gift gift)
            OpenGiftBoxPopup.Open(gift, nameof(UIConfig.FixedLayers.Back));
    }

    private void OpenProfile()
    {
        if (giftProfile is not null)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, giftProfile));
    }
}
