/*
 * Draws one row of the top players' list from a HighScoreListItemModel: rank, name, fame, level,
 * level progress, avatar and membership star. SetupComponents finds the parts once and builds two
 * looks, a plain one and a highlighted one, and RenderModel then fills them from the current
 * Model. TopGlintmarksPopup also opens two of these outside the list, as signs that repeat the
 * player's own row. A click on the avatar's button publishes an event with the row's profile.
 */
using System.Globalization;
using System.Numerics;
using Engine.UI;
using Vyx2.Hud;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a row in the list of top players. The user's own row is highlighted.</summary>
public sealed class HighScoreListItemRenderer : ItemListRendererBase
{
    private const float WidthOverHeight = 9.1111f;
    private const float EmptyFill = 0.1f;

    private const string Ground = "d8abc064-b76a-478d-ae12-3ab1c4d548f4";
    private const string Rank = "bf4c2215-5e3d-4c1f-92af-3306d3de1e84";
    private const string NameText = "976e3994-fef5-4f12-8d01-3295848a5511";
    private const string OwnGround = "6447ae77-b783-4b45-853c-89c41c787116";
    private const string OwnRank = "6d10dda2-6cda-4b9f-9953-b3856e1f7552";
    private const string OwnName = "2356d9f1-88b1-4649-9f3e-17557fc01f82";
    private const string Avatar = "fd2eb8d3-8a6e-4e00-981d-a2058525ed05";
    private const string Vip = "8a99dee4-ac3e-41c0-aee2-d40643c85598";
    private const string Fame = "051712f1-db7e-4c40-adcf-0d831d1939cb";
    private const string Level = "a386384a-f526-47b4-ab03-cc09efbffa44";
    private const string Fill = "de2642e5-713f-4c54-91bf-977213fce1df";
    private const string FaceOfTopPlayerButton = "91cc6853-87a3-4490-9577-8feeaa7522e3";

    private Look plain = null!;
    private Look highlit = null!;
    private AvatarSnapshotUI? avatarSnapshot;
    private VipBadge vipBadge = null!;
    private Image fameFill = null!;
    private TextUI fameText = null!;
    private TextUI levelText = null!;

    public override string GetResourceId() => "top_glintmarks_item_renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel)
    {
        var width = base.CalculateSpace(isVertical, panel).X;
        // The height follows from the width: a row 820 wide becomes about 90 high.
        // TopGlintmarksPopup computes scroll positions with a fixed row height of 90, so the two
        // must stay in step.
        return new Vector2(width, width / WidthOverHeight);
    }

    public override void RenderModel()
    {
        // Until SetupComponents has run, avatarSnapshot is null and the parts used below are not
        // there either, so a model that is set early draws nothing here.
        if (Model is not HighScoreListItemModel row || avatarSnapshot is null)
            return;

        // One look gets the row and the other gets null, which hides it and empties its texts, so
        // a row that was highlighted before leaves no trace.
        plain.Show(row.IsMyAvatar ? null : row);
        highlit.Show(row.IsMyAvatar ? row : null);
        fameText.SetText(FormattingUtility.GetFormattedNumber(row.Score));
        levelText.SetText(row.ProgressionLevel.ToString(CultureInfo.InvariantCulture));
        // The bar keeps a tenth of its length even without progress: a factor of 0 fills 0.1, 0.5
        // fills 0.55 and 1 fills 1.
        fameFill.FillAmount = EmptyFill + (1f - EmptyFill) * row.LevelProgressionFactor;
        avatarSnapshot.Show(row.Profile);
        vipBadge.UpdateStatus(row.IsVIP);
    }

    public override void Reset()
    {
        avatarSnapshot.OrNull()?.Clean();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        plain = LookOf(Ground, Rank, NameText);
        highlit = LookOf(OwnGround, OwnRank, OwnName);
        avatarSnapshot = GetComponentById<AvatarSnapshotUI>(Avatar);
        vipBadge = UIFactory.CreateVipBadge(Part(Vip).RectTransform, false);
        fameText = Part<TextUI>(Fame);
        levelText = Part<TextUI>(Level);
        fameFill = Part<ImageUI>(Fill).Image;
        // FillAmount takes effect only on an image of the Filled type, so this must stay set for
        // the progress bar to work.
        fameFill.Type = ImageType.Filled;
        fameFill.FillMethod = FillMethod.Horizontal;
        fameFill.FillOrigin = 0;
        this.OnClick(FaceOfTopPlayerButton, OpenProfile);
    }

    private Look LookOf(string background, string rank, string name) =>
        new(Part(background), Part<TextUI>(rank), Part<TextUI>(name));

    private void OpenProfile()
    {
        // The model is read at the time of the click, so this one handler serves whichever row is
        // shown then.
        if (Model is HighScoreListItemModel row)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, row.Profile));
    }

    private sealed record Look(UIBase Background, TextUI Rank, TextUI Name)
    {
        public void Show(HighScoreListItemModel? row)
        {
            Background.Visible = Rank.Visible = Name.Visible = row is not null;
            Rank.SetText(row?.Rank ?? "");
            Name.SetText(row?.Name ?? "");
        }
    }
}
