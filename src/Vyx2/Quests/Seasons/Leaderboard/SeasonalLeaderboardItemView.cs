/*
 * Draws one leaderboard row in two ways. A whole draw sets everything, while a partial one
 * refreshes just rank and score, for a row that keeps its data object. SetModel must come first,
 * because SetRankData writes into the view model stored there. After that, new data arrives either
 * through the binding on RankData or through SetRankData.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>A row of the leaderboard. The player's own row has a different text style, so each text exists twice.</summary>
public sealed class SeasonalLeaderboardItemView : ZephraItemRenderer<SeasonalLeaderboardItemViewModel>
{
    private SeasonalLeaderboardItemViewModel? viewModel;
    private Color normalRankColor;
    private Color myRankColor;
    private Color friendRankColor;

    [Authored]
    private Image Background { get; set; } = null!;

    [Authored]
    private TextGraphic PositionText { get; set; } = null!;

    [Authored]
    private TextGraphic HolderNameText { get; set; } = null!;

    [Authored]
    private TextGraphic CurrencyText { get; set; } = null!;

    [Authored]
    private TextGraphic PositionHighlight { get; set; } = null!;

    [Authored]
    private TextGraphic HolderNameHighlight { get; set; } = null!;

    [Authored]
    private TextGraphic CurrencyHighlight { get; set; } = null!;

    [Authored]
    private SceneObject VipBadge { get; set; } = null!;

    [Authored]
    private AvatarSnapshot AvatarSnapshot { get; set; } = null!;

    public override void SetModel(SeasonalLeaderboardItemViewModel model)
    {
        base.SetModel(model);
        viewModel = model;
        Bind(nameof(model.RankData)).To(() => Draw(isWhole: true));
    }

    /// <summary>
    /// With enableInactive false, a hidden row gets its data but stays hidden.
    /// </summary>
    public void SetRankData(RankData rankData, bool enableInactive)
    {
        if (enableInactive)
            SceneObject.SetActive(true);
        // Compared before the assignment, since afterwards the two would always be equal. RankData
        // is compared by reference: the same object may have been given a new rank by SetRank, and
        // then name, badge and avatar need no redraw.
        var isNew = viewModel!.RankData != rankData;
        viewModel.RankData = rankData;
        Draw(isNew);
    }

    /// <summary>
    /// Only stores the colours. They appear with the next whole draw, so they should be set before
    /// the row gets its data.
    /// </summary>
    public void SetColors(Color normal, Color mine, Color friend)
    {
        normalRankColor = normal;
        myRankColor = mine;
        friendRankColor = friend;
    }

    private void Draw(bool isWhole)
    {
        // Nothing is drawn until the row has data.
        if (viewModel?.RankData is not { } data)
            return;

        // Both copies of a text are kept up to date, whichever of them is visible.
        PositionText.Text = PositionHighlight.Text = data.Rank;
        CurrencyText.Text = CurrencyHighlight.Text = FormattingUtility.GetFormattedNumber(data.Score);
        if (!isWhole)
            return;

        HolderNameText.Text = HolderNameHighlight.Text = data.Name;
        VipBadge.SetActive(data.IsVIP);
        // Exactly one text of each pair is visible: the highlight in the player's own row, the
        // plain one in all others.
        foreach (var (plain, highlight) in (ReadOnlySpan<(TextGraphic, TextGraphic)>)
            [(PositionText, PositionHighlight), (HolderNameText, HolderNameHighlight), (CurrencyText, CurrencyHighlight)])
        {
            plain.SceneObject.SetActive(!data.IsMyAvatar);
            highlight.SceneObject.SetActive(data.IsMyAvatar);
        }

        // The player's own colour goes before the friend colour, which needs an approved
        // relationship. Any other relationship gets the normal colour.
        Background.Color = data.IsMyAvatar ? myRankColor : data.Profile.RelationshipState == RelationshipState.Approved ? friendRankColor : normalRankColor;
        AvatarSnapshot.Show(data.Profile);
    }
}
