using Zephra.Net;

namespace Vyx2.MiniGames;

/// <param name="Question">The localization key of the question.</param>
/// <param name="Answers">The localization keys of the answers. The first one is answer 1.</param>
public sealed record QuizChallengePayload(string? Question, string[]? Answers) : SocketPayload;
