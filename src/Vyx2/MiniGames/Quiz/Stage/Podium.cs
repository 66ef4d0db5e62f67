using System.Globalization;
using System.Numerics;
using Vyx2.Avatars;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>The podium of one player on the stage of the quiz.</summary>
public sealed class Podium : StagePodium
{
    private const string IsOccupied = "isActive";
    private const string HasSpotlight = "SetSpotlight";
    private const string IsAnswered = "answerIsSelected";
    private const string IsRight = "answerIsCorrect";
    private const string IsWrong = "answerIsIncorrect";
    private const string IsWinning = "isWinning";
    private const int HighestRankWithWord = 8;

    private readonly EmoteQueue emotes = new();
    private PodiumAvatar? avatar;
    private VyxAvatarModel? avatarModel;
    private bool timeIsRunning = true;

    /// <summary>Returns when the player's avatar stands on the podium. Cancelled if he leaves before.</summary>
    public async Task AddContestant(Profile profile, bool isMyProfile, CancellationToken token)
    {
        Player = profile;
        PlayerName.Color = isMyProfile ? OwnNameColor : NameColor;
        await CreateAvatar(profile, token);
        ShowNameOf(profile);
        SetScore(0);
        SetPodiumActive(true);
    }

    public void RemoveContestant()
    {
        ShowNameOf(null);
        SetScore(-1);
        SetSpotlight(false);
        SetToIdle();
        ShowTime(0f);
        SetPodiumActive(false);
        DestroyAvatar();
        Player = null;
    }

    public string? GetProfileId() => Player?.Id;

    public VyxAvatarModel? GetAvatarModel() => avatarModel;

    public void SetPodiumActive(bool active) => Animator.SetBool(IsOccupied, active);

    public void SetSpotlight(bool active) => Animator.SetBool(HasSpotlight, active);

    public override void SetScore(int score)
    {
        Animator.SetBool(IsWinning, false);
        base.SetScore(score);
    }

    /// <param name="rank">The player's rank; 0 for none, and a negative number if he has no points.</param>
    public void SetScoreRank(int rank)
    {
        Animator.SetBool(IsWinning, rank == 1);
        ShowScore(rank switch
        {
            < 0 => QuizConstants.StringDash,
            0 => "",
            <= HighestRankWithWord => Managers.LocalizationManager.Translate($"VYX2_NUMBER_{rank}"),
            _ => rank.ToString(CultureInfo.InvariantCulture),
        });
    }

    public void SetQuestionResult(bool isCorrect) => Animator.SetBool(isCorrect ? IsRight : IsWrong, true);

    /// <summary>Shows that the player has answered. His answer remains hidden until the correct one is revealed.</summary>
    public void QuestionAnswered()
    {
        Animator.SetBool(IsAnswered, true);
        timeIsRunning = false;
        QueueEmotes([QuizConstants.EmotePressButton, QuizConstants.EmoteWaiting], loopLast: true);
    }

    public void SetToIdle()
    {
        Animator.SetBool(IsRight, false);
        Animator.SetBool(IsWrong, false);
        Animator.SetBool(IsAnswered, false);
        timeIsRunning = true;
    }

    /// <param name="progress">The fraction of the time that is left.</param>
    public void SetTimerProgress(float progress)
    {
        if (timeIsRunning)
            ShowTime(Math.Clamp(progress, 0f, 1f));
    }

    public void SetEmote(string name, bool loop)
    {
        emotes.Clear();
        avatar?.Controller.TriggerEmote(name, loop);
    }

    public void QueueEmotes(IReadOnlyList<string> names, bool loopLast) => emotes.Play(avatar?.Controller, names, loopLast);

    /// <param name="message">The text that the player has sent.</param>
    /// <param name="shift">How far the speech bubble moves, so that nothing covers it.</param>
    /// <param name="growsDownwards">Whether further lines of the bubble cover the player, because something lies above the first one.</param>
    public void ShowUserChat(string message, Vector2 shift, bool growsDownwards)
    {
        avatar?.Controller.Talk(message.Length);
        SpeechBubble.SetText(message, reappear: true, shift, growsDownwards);
    }

    protected override void OnDestroyed()
    {
        emotes.Clear();
        base.OnDestroyed();
    }

    private async Task CreateAvatar(Profile profile, CancellationToken token)
    {
        avatarModel = await AvatarModelHelper.LoadModelFromProfileId(profile.Id!, token);
        if (avatarModel is not null)
            avatar = new PodiumAvatar(PlayerPosition, profile.Id, avatarModel, IsVip, changes: false);
    }

    private void DestroyAvatar()
    {
        emotes.Clear();
        avatar?.Destroy();
        (avatar, avatarModel) = (null, null);
    }
}
