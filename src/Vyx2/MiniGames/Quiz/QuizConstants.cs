/*
 * Gathers the strings by which the quiz finds things defined elsewhere, such as sounds,
 * localization keys and animator parameters. QuizController hands the sound names to
 * AudioMappingController, the headline keys to StateWaitingForPlayers, and the camera and
 * spotlight names to the stage's Animator. The compiler cannot check these names, so a changed one
 * must also change where the asset or text is defined.
 */
namespace Vyx2.MiniGames;

/// <summary>The names of the quiz's sounds, texts, animations and emotes.</summary>
public static class QuizConstants
{
    /// <summary>
    /// Played as ambient sound at the volume that the mapping returns, and faded out when a round
    /// starts.
    /// </summary>
    public const string SoundMusicLoop = "quizgame_music_loop";
    public const string SoundSuspense = "quizgame_suspensemusic";
    public const string SoundAudienceIntroAndFinal = "quizgame_audience_intro_and_final";
    public const string SoundNextQuestion = "quizgame_nextquestion";
    public const string SoundButtonPress = "quizgame_buttonpress";
    public const string SoundAnswerReveal = "quizgame_answerreveal";
    public const string SoundCorrectAnswer = "quizgame_correctanswer";
    public const string SoundWrong = "quizgame_wrong";
    public const string SoundAudienceCorrect = "quizgame_audience_correct";
    public const string SoundAudienceWrong = "quizgame_audience_wrong";
    public const string SoundScoreBarRise = "quizgame_scorebarrise";

    /// <summary>
    /// Shown at waiting_for_players and after the player has asked for another game. The next two
    /// headlines are for a player who joins midway.
    /// </summary>
    public const string WaitingForPlayers = "VYX2_QUIZ_WAITINGFORPLAYERS";
    public const string WaitingForQuestion = "VYX2_QUIZ_WAITINGFORQUESTION";
    public const string WaitingForGame = "VYX2_QUIZ_WAITINGFORGAME";
    public const string RoundNumber = "VYX2_QUIZ_ROUNDNUMBER";
    public const string StringDash = "-";

    public const string CameraIntro = "CameraIntro";
    /// <summary>
    /// An animator flag that is true while the results are shown, and false again at game_start or
    /// when the player continues.
    /// </summary>
    public const string CameraShowResult = "CameraShowResult";
    /// <summary>
    /// An animator flag that is false while questions are played and true from the end of a round.
    /// </summary>
    public const string SetSpotlightsUp = "SetSpotlightsUp";
    public const string HostHops = "hop";
    public const string BackgroundTextLayer = "Background Text";
    public const string RoundStart = "Round Start";

    public const string EmotePressButton = "quiz_press_btn";
    public const string EmoteWaiting = "quiz_waiting";

    /// <summary>
    /// The name at index i ends in i here, so index 2 is quiz_thinking_2.
    /// </summary>
    public static readonly IReadOnlyList<string> EmotesQuestionStart = ["quiz_thinking_0", "quiz_thinking_1", "quiz_thinking_2", "quiz_thinking_3"];

    public static readonly IReadOnlyList<string> EmotesCorrectAnswer =
        ["quiz_correct_answer_0", "quiz_correct_answer_1", "quiz_correct_answer_2", "quiz_correct_answer_3"];

    public static readonly IReadOnlyList<string> EmotesWrongAnswer = ["quiz_wrong_answer_0", "quiz_wrong_answer_1", "quiz_wrong_answer_2", "quiz_wrong_answer_3"];

    /// <summary>The emotes for the first to the fourth place.</summary>
    public static readonly IReadOnlyList<string> EmotesRanking = ["quiz_position_1st", "quiz_position_2nd", "quiz_position_3rd", "quiz_position_4th"];

    public static readonly IReadOnlyList<string> EmotesClapping = ["quiz_clapping_0", "quiz_clapping_1", "quiz_clapping_2", "quiz_clapping_3"];
}
