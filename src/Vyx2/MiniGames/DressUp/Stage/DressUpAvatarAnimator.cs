using Vyx2.Avatars;

namespace Vyx2.MiniGames;

/// <summary>Plays emotes on the avatar of a podium that suit the events of the game.</summary>
public sealed class DressUpAvatarAnimator : ZephraBehaviour
{
    private const string PartyJump = "party_jump";
    private const string JoyJump = "joy_jump_conf";

    private AvatarController? controller;

    public void SetController(AvatarController? avatar) => controller = avatar;

    public void Waiting() => PlayRandom([QuizConstants.EmoteWaiting]);

    public void Thinking() => PlayRandom(QuizConstants.EmotesQuestionStart);

    public void Correct() => PlayRandom(QuizConstants.EmotesCorrectAnswer);

    public void Wrong() => PlayRandom(QuizConstants.EmotesWrongAnswer);

    public void Clap() => PlayRandom(QuizConstants.EmotesClapping);

    /// <param name="rank">The place of the player; 0 is the first. All places beyond the last emote use the last one.</param>
    public void Ranking(int rank) => SetEmote(QuizConstants.EmotesRanking[Math.Min(rank, QuizConstants.EmotesRanking.Count - 1)]);

    public void Jump() => SetEmote(PartyJump);

    public void GameWinner() => SetEmote(JoyJump);

    public void SetEmote(string key) => controller.OrNull()?.TriggerEmote(key, looped: false, randomTimeScale: true);

    private void PlayRandom(IReadOnlyList<string> emotes) => SetEmote(emotes[SharedRandom.Range(0, emotes.Count)]);
}
