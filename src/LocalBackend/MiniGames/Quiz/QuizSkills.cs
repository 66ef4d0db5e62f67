using LocalBackend.Core;

namespace LocalBackend.MiniGames;

/// <summary>The share of questions that players answer rightly, by which they find residents who play like them.</summary>
internal static class QuizSkills
{
    /// <summary>Lowers the share of those who have answered little: some luck makes no master.</summary>
    private const double Doubt = 10;

    /// <summary>0 for somebody who has never played, so that he meets the weakest.</summary>
    public static double Of(Transaction db, string profileId) => db.First(
        $"select correct, answers from quiz_answers where profile_id = {profileId}", row => new[] { row.GetInt64(0), row.GetInt64(1) }) is [var correct, var answers]
        ? correct / (answers + Doubt)
        : 0;

    public static void Add(Transaction db, string profileId, int correct, int answers) => db.Execute($"""
        insert into quiz_answers values ({profileId}, {correct}, {answers})
        on conflict do update set correct = correct + {correct}, answers = answers + {answers}
        """);
}
