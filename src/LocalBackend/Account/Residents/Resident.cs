namespace LocalBackend.Account;

/// <summary>A player who belongs to the town.</summary>
/// <param name="ProfileId">Of the one who lives in the country of whoever asks.</param>
/// <param name="Name">The same in all countries.</param>
/// <param name="Level">Fixed, so that players overtake him some day.</param>
/// <param name="QuizRight">The share of questions that he answers rightly.</param>
/// <param name="QuizSeconds">How long he thinks, give or take a third.</param>
/// <param name="Likes">The items that he rates highly when others wear them.</param>
internal sealed record Resident(string ProfileId, string Name, int Level, double QuizRight, double QuizSeconds, IReadOnlyList<string> Likes);
