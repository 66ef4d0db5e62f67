/*
 * Starts three backends one after the other on the same data folder and checks that 3 × 15 = 45
 * questions are all different, so what was asked must outlast a restart and count for other
 * players, too.
 */
namespace LocalBackend.Tests.MiniGames;

public sealed class QuizDeckTests
{
    private const int QuestionsOfAGame = 15;

    [Fact]
    public async Task No_question_comes_again_on_the_next_evenings_while_there_are_others()
    {
        var folder = Directory.CreateTempSubdirectory("quiz-");
        List<string> asked = [];
        foreach (var name in (string[])["anna", "berta", "carla"])
        {
            // Disposed at the end of each turn of the loop, before the next backend opens the
            // folder.
            await using var backend = await LocalBackendServer.StartAsync(new() { DataFolder = folder.FullName, Settings = new BackendSettings { HasResidents = true, GamePace = 100 } });
            using var player = await PlayerClient.Guest(backend, name);
            await using var contestant = await Contestant.Join(backend, player, "quiz");
            for (var question = 0; question < QuestionsOfAGame; question++)
                asked.Add((string)(await contestant.Hears("quiz:chal"))["question"]!);
        }

        Assert.Distinct(asked);
        folder.Delete(recursive: true);
    }
}
