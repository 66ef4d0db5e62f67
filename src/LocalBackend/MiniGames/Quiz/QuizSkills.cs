using LocalBackend.Core;

namespace LocalBackend.MiniGames;

/// <summary>Remembers the share of questions that players answer correctly. It is used to find residents of similar skill.</summary>
internal static class QuizSkills
{
    /// <summary>Number of wrong answers that everybody starts with, so that a few lucky answers do not count as great skill.</summary>
    private const double Doubt = 10;

    /// <summary>A player's skill from 0 to 1. It is 0 for somebody who has never played, who therefore meets the weakest residents.</summary>
    public static double Of(Transaction db, string profileId) => db.First(
        $"select correct, answers from quiz_answers where profile_id = {profileId}", row => new[] { row.GetInt64(0), row.GetInt64(1) }) is [var correct, var answers]
        ? correct / (answers + Doubt)
        : 0;

    public static void Add(Transaction db, string profileId, int correct, int answers) => db.Execute($"""
        insert into quiz_answers values ({profileId}, {correct}, {answers})
        on conflict do update set correct = correct + {correct}, answers = answers + {answers}
        """);
}
