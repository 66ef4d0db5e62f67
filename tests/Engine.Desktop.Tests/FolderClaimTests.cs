/*
 * Plays two starts of a program with two claims on one temporary folder. The constructor lets the
 * first take it and checks that the second cannot. The tests then call ShowOther on the second,
 * which is true when the first answers and false when it hangs or ends.
 */
namespace Engine.Desktop.Tests;

public sealed class FolderClaimTests : IDisposable
{
    private static readonly TimeSpan Long = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly FolderClaim first;
    private readonly FolderClaim second;

    public FolderClaimTests()
    {
        first = new FolderClaim(folder);
        second = new FolderClaim(folder);
        Assert.True(first.TryTake());
        Assert.False(second.TryTake());
    }

    public void Dispose()
    {
        first.Dispose();
        second.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_first_program_shows_itself_each_time_it_is_started_again()
    {
        Assert.True(second.ShowOther(Long));

        var shown = 0;
        first.Called = () => shown += first.Answer() ? 1 : 0;
        Assert.True(second.ShowOther(Long));
        Assert.True(second.ShowOther(Long));

        Assert.Equal((2, false), (shown, second.TryTake()));
    }

    [Fact]
    public void One_that_hangs_keeps_the_folder_until_it_ends()
    {
        // Called runs but never calls Answer, so ShowOther gives up after half a second.
        first.Called = () => { };
        Assert.False(second.ShowOther(TimeSpan.FromSeconds(0.5)));
        Assert.False(second.TryTake());

        // The holder ends instead of answering, which frees the folder for the second claim.
        first.Called = first.Dispose;
        Assert.False(second.ShowOther(Long));
        Assert.True(second.TryTake());
    }

    [OpenGLFact]
    public void A_second_start_waits_for_a_program_that_is_closing_and_then_has_the_folder()
    {
        // Starts as true so that the check below fails if Closing never runs.
        var secondStart = Task.FromResult(true);
        DesktopProgram.Run(new DesktopOptions { Title = "test", Claim = first }, () =>
        {
            App.Lifecycle.Closing += () =>
            {
                secondStart = Task.Run(() => second.ShowOther(Long));
                App.Lifecycle.FinishBeforeQuit(Task.Delay(TimeSpan.FromSeconds(1)));
            };
            App.Platform.Quit();
        });
        // The claim has to go before Result is read, which blocks until ShowOther returns.
        first.Dispose();

        Assert.False(secondStart.Result, "A window that closes was shown.");
        Assert.True(second.TryTake());
    }
}
