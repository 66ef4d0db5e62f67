using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Question">The key of a text.</param>
/// <param name="Answers">Keys too. The first one is answer 1.</param>
public sealed record QuizChallengePayload(string? Question, string[]? Answers) : SocketPayload;
