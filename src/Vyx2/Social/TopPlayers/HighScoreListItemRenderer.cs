using System.Globalization;
using System.Numerics;
using Engine.UI;
using Vyx2.Hud;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A row of the top players. The player's own has a look of its own.</summary>
public sealed class HighScoreListItemRenderer : ItemListRendererBase
{
    private const float WidthOverHeight = 9.1111f;
    private const float EmptyFill = 0.1f;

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
        return new Vector2(width, width / WidthOverHeight);
    }

    public override void RenderModel()
    {
        if (Model is not HighScoreListItemModel row || avatarSnapshot is null)
            return;

        plain.Show(row.IsMyAvatar ? null : row);
        highlit.Show(row.IsMyAvatar ? row : null);
        fameText.SetText(FormattingUtility.GetFormattedNumber(row.Score));
        levelText.SetText(row.ProgressionLevel.ToString(CultureInfo.InvariantCulture));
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
        plain = LookOf("d8abc064-b76a-478d-ae12-3ab1c4d548f4", "bf4c2215-5e3d-4c1f-92af-3306d3de1e84", "976e3994-fef5-4f12-8d01-3295848a5511");
        highlit = LookOf("6447ae77-b783-4b45-853c-89c41c787116", "6d10dda2-6cda-4b9f-9953-b3856e1f7552", "2356d9f1-88b1-4649-9f3e-17557fc01f82");
        avatarSnapshot = GetComponentById<AvatarSnapshotUI>("fd2eb8d3-8a6e-4e00-981d-a2058525ed05");
        vipBadge = UIFactory.CreateVipBadge(GetComponentById("8a99dee4-ac3e-41c0-aee2-d40643c85598")!.RectTransform, false);
        fameText = GetComponentById<TextUI>("051712f1-db7e-4c40-adcf-0d831d1939cb")!;
        levelText = GetComponentById<TextUI>("a386384a-f526-47b4-ab03-cc09efbffa44")!;
        fameFill = GetComponentById<ImageUI>("de2642e5-713f-4c54-91bf-977213fce1df")!.Image;
        fameFill.Type = ImageType.Filled;
        fameFill.FillMethod = FillMethod.Horizontal;
        fameFill.FillOrigin = 0;
        this.OnClick("91cc6853-87a3-4490-9577-8feeaa7522e3", OpenProfile);
    }

    private Look LookOf(string background, string rank, string name) =>
        new(GetComponentById(background)!, GetComponentById<TextUI>(rank)!, GetComponentById<TextUI>(name)!);

    private void OpenProfile()
    {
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
