/*
 * Names the contest's sounds and plays them. Music runs as ambient sound through the audio
 * manager, with the clip and its volume looked up first; single sounds are left to the audio
 * mapping.
 */
namespace Vyx2.MiniGames;

/// <summary>The sounds and the music of the dress-up game.</summary>
public static class DressUpSounds
{
    public const string MUSIC_WAITING = "snd_dressup_waiting_music";
    public const string MUSIC_DRESSING = "snd_dressup_dressing_up_music";
    public const string MUSIC_RATING = "snd_dressup_rating_music";
    public const string MUSIC_GAME_END = "snd_dressup_game_end";
    public const string SOUND_REVEAL = "snd_dressup_challenge_reveal";
    /// <summary>
    /// Both crowd sounds are the quiz's own, so changing them there changes them here too.
    /// </summary>
    public const string SOUND_SHOWOFF_CROWD = QuizConstants.SoundAudienceIntroAndFinal;
    public const string SOUND_WINNER_CROWD = QuizConstants.SoundAudienceCorrect;
    public const string SOUND_DRUM_ROLL = "snd_dressup_drumroll";
    public const string SOUND_GONG = "snd_dressup_gong";
    public const string SOUND_RATING_BUTTON = "snd_dressup_rating_button";
    public const string SOUND_WINNER_EFFECT = "snd_dressup_winner_effect";

    /// <summary>
    /// Applies when music starts, and when it stops unless the caller of StopMusic gives another
    /// time.
    /// </summary>
    private const float FadeSeconds = 1f;

    public static void PlayMusic(string soundEvent) =>
        Managers.AudioManager.PlayAmbientSound(Assets.AudioMappingController.Instance.GetClip(soundEvent, out var volume), volume, FadeSeconds);

    public static void StopMusic(float fadeSeconds = FadeSeconds) => Managers.AudioManager.StopAmbientSound(fadeSeconds);

    public static void Play(string soundEvent) => Assets.AudioMappingController.Instance.PlaySound(soundEvent);
}
