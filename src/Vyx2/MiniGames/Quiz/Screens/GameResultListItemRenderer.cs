/*
 * Draws one player of the result list: rank, score, name, face, membership star and a button for
 * adding a friend. SetupComponents finds the elements once, RenderModel fills them from the
 * current model, and Reset removes the face and the signs again. Rank and score each have a plain
 * and a highlighted text, and only the one that fits the row is written.
 */
using System.Globalization;
using System.Numerics;
using Vyx2.Social;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>Shows a row in the results of a game. The user's own row is highlighted.</summary>
public sealed class GameResultListItemRenderer : ItemListRendererBase
{
    /// <summary>
    /// The height follows from the width that the base class calculates: a row 1070 wide is 100
    /// high.
    /// </summary>
    private const float WidthOverHeight = 10.7f;

    private UIBase? backgroundImage;
    private UIBase? backgroundImageHighlit;
    private TextUI rankText = null!;
    private TextUI rankTextHighlit = null!;
    private TextUI scoreText = null!;
    private TextUI scoreTextHighlit = null!;
    private TextUI usernameText = null!;
    private AvatarSnapshotUI? avatarSnapshot;
    private UIBase[] vipContainers = [];
    private UIBase? vipStarContainer;
    private AddFriendButtonController? addFriendButtonController;

    public override string GetResourceId() => "quiz_game_result_item_renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel)
    {
        var width = base.CalculateSpace(isVertical, panel).X;
        return new Vector2(width, width / WidthOverHeight);
    }

    public override void RenderModel()
    {
        // The face is looked up after the rank, score and name texts, so once it is there, those
        // can be used without a check.
        if (Model is not GameResultListItemModel row || avatarSnapshot is null)
            return;

        backgroundImageHighlit?.Visible = rankTextHighlit.Visible = scoreTextHighlit.Visible = row.IsMyAvatar;
        backgroundImage?.Visible = rankText.Visible = scoreText.Visible = !row.IsMyAvatar;
        (row.IsMyAvatar ? rankTextHighlit : rankText).SetText(row.Rank);
        (row.IsMyAvatar ? scoreTextHighlit : scoreText).SetText(row.Score.ToString(CultureInfo.InvariantCulture));
        usernameText.SetText(row.Name);
        avatarSnapshot.Show(row.Profile);
        // Only the star depends on the membership. The elite and normal signs stay hidden, as
        // HideVipSigns left them.
        vipStarContainer?.Visible = row.Profile.IsMember;
        addFriendButtonController?.SetProfile(row.Profile);
    }

    public override void Reset()
    {
        // Clears what belongs to the last profile, so that it does not show before the next model
        // is rendered.
        avatarSnapshot.OrNull()?.Clean();
        HideVipSigns();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        backgroundImage = GetComponentById("row");
        backgroundImageHighlit = GetComponentById("own-row");
        rankText = Part<TextUI>("rank");
        rankTextHighlit = Part<TextUI>("own-rank");
        scoreText = Part<TextUI>("score");
        scoreTextHighlit = Part<TextUI>("own-score");
        usernameText = Part<TextUI>("name");
        avatarSnapshot = GetComponentById<AvatarSnapshotUI>("face");
        vipStarContainer = GetComponentById("vip-star");
        // OfType drops the nulls, so a sign that the layout lacks is left out.
        vipContainers = [.. new[] { "vip-elite", "vip-normal", "vip-star" }.Select(GetComponentById).OfType<UIBase>()];
        HideVipSigns();
        this.OnClick("open-profile", OpenProfile);
        addFriendButtonController = new AddFriendButtonController(Part<ButtonUI>("add-friend").Button);
    }

    protected override void OnDisposed()
    {
        addFriendButtonController?.Dispose();
        // With the field cleared, a later RenderModel skips the button and does not touch a
        // disposed controller.
        addFriendButtonController = null;
        base.OnDisposed();
    }

    private void HideVipSigns()
    {
        foreach (var container in vipContainers)
            container.OrNull()?.Visible = false;
    }

    private void OpenProfile()
    {
        // The model is read at the time of the click, so this one handler opens the profile of
        // whichever player the row shows then.
        if (Model is GameResultListItemModel row)
            EventBus.Instance.Publish(new ProfileEvent(ProfileEventType.OPEN_PROFILE_WITH_PROFILE, row.Profile));
    }
}
