/*
 * Runs the start as a ProcessQueue, one process behind the other, against a backend of its own.
 * The constructor points the game to that backend and sets up the log before a test queues
 * anything. Run turns the two callbacks of the queue into one task and gives the description of
 * the process that failed, or null.
 */
using Engine;
using Vyx2;
using Vyx2.Core;
using Vyx2.Startup;
using Zephra.Core;
using Zephra.Startup;

namespace EndToEnd.Startup;

public sealed class StartQueueTests : IDisposable
{
    private readonly OwnBackend backend = new();
    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
    private readonly ProcessQueue queue = new();

    public StartQueueTests()
    {
        BackendAddress.Value = backend.Server.Address;
        Finish(new SetupLoggerStep().RunStep(CancellationToken.None));
    }

    public void Dispose()
    {
        // In the reverse order of the fields: the queue works in the runtime, and the runtime
        // talks to the backend.
        queue.Dispose();
        runtime.Dispose();
        backend.Dispose();
    }

    [Fact]
    public void The_start_can_also_run_one_process_after_another()
    {
        var ended = Run(
            new ProcessInjectionSetup(), new ProcessDebugSetup(), new ProcessAppGroupStore(), new ProcessEngineServices(), new ProcessExternalAdsSetup(),
            new ProcessGetURLParameters(), new ProcessDataModelsSetup(), new ProcessZephraConfig(), new ProcessServicesSetup(), new ProcessManagersSetup(),
            new ProcessControllers(), new ProcessEventMapping(), new ProcessGameVersioning(), new ProcessMaintenanceStatus(), new ProcessPrepareCoreAssets(),
            new ProcessSceneTransitionsSetup(), new ProcessLocalizationSetup(), new ProcessGameManagers(), new ProcessZephraFinalization());

        Assert.Equal((null, 1f), (ended, queue.GetPercent()));
        Assert.IsType<VYX2GlobalValuesManager>(Managers.GlobalValuesManager);
        // The 0 is what Get falls back to, so 4 proves that the configuration was loaded.
        Assert.Equal(4, Managers.ConfigProvider.Get("char_count_considered_password_match", 0));
    }

    [Fact]
    public void A_closed_backend_stops_the_queue_with_its_reason()
    {
        string? reason = null;
        new EventBus().BindToEvent<AppEvent>(e => reason = e.ReasonForMaintenance);
        Managers.AppManager.SetUnderMaintenance(true, "Back at noon");

        // The first process fails because of the maintenance set above. The second is there to
        // show that the queue stops and still has the failed one as its current.
        Assert.Equal("Finalizing Zephra", Run(new ProcessZephraFinalization(), new ProcessDebugSetup()));
        Assert.Equal("Back at noon", reason);
    }

    /// <summary>Gives the process that failed, or null.</summary>
    private string? Run(params ProcessEnqueueable[] processes)
    {
        var ended = new TaskCompletionSource<string?>();
        foreach (var process in processes)
            queue.Enqueue(process);
        // SetResult throws when it is called twice, so the queue must call just one of the two,
        // and once.
        queue.Run(_ => ended.SetResult(null), failed => ended.SetResult(((ProcessEnqueueable)failed.GetCurrent()!).GetDescription()));
        return Finish(ended.Task);
    }
}
