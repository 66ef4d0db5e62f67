namespace LocalBackend.Account;

/// <summary>A player character that belongs to the town and is controlled by the backend.</summary>
/// <param name="ProfileId">Profile in the country of the player who asks. Each country has its own copy of the resident.</param>
/// <param name="Name">The name, which is the same in all countries.</param>
/// <param name="Level">The level, which never changes, so that players can overtake the resident.</param>
/// <param name="QuizRight">Share of quiz questions that the resident answers correctly, from 0 to 1.</param>
/// <param name="QuizSeconds">Average time for a quiz answer; it varies by a third.</param>
/// <param name="Likes">Ids of items that the resident rates highly when others wear them.</param>
internal sealed record Resident(string ProfileId, string Name, int Level, double QuizRight, double QuizSeconds, IReadOnlyList<string> Likes);
