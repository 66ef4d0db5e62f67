using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Social;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>A row of the ranking at the end of a game.</summary>
public sealed class DressUpHighScoreRenderer : ZephraBehaviour
{
    private CancellationTokenSource cts = new();
    private AddFriendButtonController? addFriendButtonController;

    [Authored]
    private TextGraphic Position { get; set; } = null!;

    [Authored]
    private TextGraphic Score { get; set; } = null!;

    [Authored]
    private TextGraphic PlayerName { get; set; } = null!;

    [Authored]
    private AvatarSnapshot Snapshot { get; set; } = null!;

    [Authored]
    private Button? AddFriendButton { get; set; }

    public async Task SetModel(RankedScore playerScore)
    {
        CreateFriendButton();
        cts.Cancel();
        cts.Dispose();
        cts = new CancellationTokenSource();
        var token = cts.Token;
        Profile? profile;
        try
        {
            profile = await Managers.ProfileManager.GetProfileFromCacheOrService(playerScore.ProfileId, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }

        addFriendButtonController?.SetProfile(profile);
        Position.Text = playerScore.Rank.ToString(CultureInfo.InvariantCulture);
        Score.Text = FormattingUtility.GetFormattedNumber(playerScore.Score);
        SceneObject.SetActive(true);
        PlayerName.Text = RichText.Escape(profile?.Name ?? "?");
        if (profile is null)
            Snapshot.Clear();
        else
            Snapshot.Show(profile);
    }

    public void ResetToDefault() => SceneObject.SetActive(false);

    protected override void OnStart() => CreateFriendButton();

    protected override void OnDestroyed()
    {
        cts.Cancel();
        cts.Dispose();
        addFriendButtonController?.Dispose();
    }

    private void CreateFriendButton()
    {
        if (AddFriendButton.IsAlive())
            addFriendButtonController ??= new AddFriendButtonController(AddFriendButton);
    }
}
