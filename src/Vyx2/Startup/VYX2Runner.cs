using Zephra.Analytics;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Starts the client: runs all steps while the preloader scene is shown, and then lets the player in or shows him what is wrong.</summary>
public sealed class VYX2Runner : Component
{
    private const int FramesWhileLoading = 15;
    private const int FramesWhilePlaying = 60;

    [Authored]
    private Bootstrapper Bootstrapper { get; set; } = null!;

    private static string PreloaderScene => GameConfig.Instance.PreloaderSceneName;

    private static string ErrorScene => GameConfig.Instance.ErrorSceneName;

    protected override async void OnStarted()
    {
        App.Screen.TargetFrameRate = FramesWhileLoading;
        SceneLoad? preloader = null;

        // The preloader and the error scene speak before there are other texts, and have to appear even without any.
        await Try(static () =>
        {
            Managers.LocalizationManager.UseTextsOfProgram("texts/Startup");
            return Task.CompletedTask;
        });
        try
        {
            if (StartProblem.Found is not null)
                throw new InvalidOperationException("What stands in its way was found before the start");

            Bootstrapper.RegisterSteps(BuildSteps());
            var run = Bootstrapper.Run();
            preloader = App.Scenes.Load(PreloaderScene);
            await run;
            if (Bootstrapper.Status.CurrentState == BootstrapState.Success && Managers.AppManager.IsUnderMaintenance)
                await Refuse(preloader);
            else if (Bootstrapper.Status.CurrentState == BootstrapState.Success)
                await LetIn(preloader);
            else if (Bootstrapper.Status.CurrentState != BootstrapState.Cancelled)
                throw new InvalidOperationException("A step of the start has given up");
        }
        catch (Exception e) when (e is UserPromptException || App.Lifecycle.IsQuitting)
        {
            // Either the player has already been told the reason, or he has closed the program.
            App.Lifecycle.HasFailedToStart = e is UserPromptException;
        }
        catch (Exception e)
        {
            Log.Exception(e, "The game could not start");
            StartProblem.Found ??= await BackendProblem.Find();
            await Refuse(preloader);
        }
        finally
        {
            App.Screen.TargetFrameRate = FramesWhilePlaying;
        }
    }

    private static IReadOnlyList<IBootstrapStep> BuildSteps()
    {
        var builder = new BootstrapBuilder();
        ZephraLoader.PopulateSteps(builder);
        VYX2Loader.PopulateSteps(builder);
        return builder.BuildSteps();
    }

    private static async Task LetIn(SceneLoad preloader)
    {
        QuillfenTracker.Instance!.Initialize();
        await App.Scenes.Unload(await preloader.Completion);
        ServiceLocator.GetInstance<IEventBus>().Publish(new PreloaderEvent(PreloaderEventType.FINISHED));
    }

    /// <summary>Shows the error scene, which gives the reason, even if the preloader scene cannot be removed.</summary>
    private static async Task Refuse(SceneLoad? preloader)
    {
        if (preloader is not null)
            await Try(async () => await App.Scenes.Unload(await preloader.Completion));
        await Try(() => App.Scenes.Load(ErrorScene).Completion);
        App.Lifecycle.HasFailedToStart = true;
    }

    private static async Task Try(Func<Task> change)
    {
        try
        {
            await change();
        }
        catch (Exception e)
        {
            Log.Exception(e, "The scene could not be changed");
        }
    }
}
