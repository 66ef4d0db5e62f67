/*
 * Runs the game against a real local backend and changes the settings by rewriting the file that
 * the backend serves. The constructor writes the first settings, starts the backend and then the
 * runtime. A test loads once through Manager.Initialize, and from then on pairs Set with Reload,
 * which moves the loop on to the next load. The field updates counts the announced changes over
 * all runtimes of a test.
 */
using EndToEnd.Net;
using Engine;
using LocalBackend;
using Vyx2.Core;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace EndToEnd.Startup;

/// <summary>The game follows settings that are changed at the local backend while it runs.</summary>
public sealed class RemoteConfigTests : IDisposable
{
    private const double BetweenLoads = 300;

    /// <summary>
    /// Holds the backend's content and the game's cache. It outlives a runtime, so a second Start
    /// in the same test finds what the first has cached.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("remote-config-").FullName;
    private readonly ErrorLog log = new();
    private readonly LocalBackendServer backend;
    private Runtime runtime;
    private int updates;

    public RemoteConfigTests()
    {
        Set("""{"world_map_config": "", "chatroom_default_room": "beach", "competition_judging_days": 3, "show_vip_tab": true}""");
        // This thread blocks until the server runs. Task.Run keeps the continuations away from it,
        // as they could otherwise wait for the thread that waits for them.
        backend = Task.Run(() => LocalBackendServer.StartAsync(new LocalBackendOptions { ContentFolder = folder })).GetAwaiter().GetResult();
        runtime = Start();
    }

    private static RemoteConfigData Data => DataModels.Get<RemoteConfigData>();

    private static RemoteConfigManager Manager => RemoteConfigManager.Instance;

    public void Dispose()
    {
        // The game ends before the backend that it talks to, and the folder goes last because both
        // use it.
        runtime.Dispose();
        Task.Run(async () => await backend.DisposeAsync()).GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Settings_change_in_a_running_game_until_the_player_signs_out()
    {
        Assert.Equal(("basic_plaza", 7, true, true), (Data.DefaultRoom, Data.CompetitionJudgingDays, Data.ShowVipTab, Data.WalkingPetFeatureToggle));
        Finish(Manager.Initialize(default));
        // WalkingPetFeatureToggle was true before the load and isn't in the file: a switch that
        // the settings leave out becomes false and does not keep the game's default.
        Assert.Equal(("beach", 3, true, false), (Data.DefaultRoom, Data.CompetitionJudgingDays, Data.ShowVipTab, Data.WalkingPetFeatureToggle));
        Assert.Equal("world_map_basic_23", Data.WorldMapConfig);
        Assert.Equal(("beach", 3, 13), (Data.Cheat_GetAllData()["DefaultRoom"], Data.Cheat_GetAllData()["CompetitionJudgingDays"], Data.Cheat_GetAllData().Count));

        // The first Reload meets the 404, the second gets the same settings as before. Neither may
        // count as an update or lose the room.
        backend.Control.FailOnce("/settings", status: 404);
        Reload();
        Reload();
        Assert.Equal((0, "beach"), (updates, Data.DefaultRoom));

        Set("""{"ABTestingOn": true}""");
        Reload();
        // A text that is left out keeps its last value, while a number falls to 0 and a switch to
        // false.
        Assert.Equal((1, "beach", 0, false), (updates, Data.DefaultRoom, Data.CompetitionJudgingDays, Data.ShowVipTab));

        // The throwing listener stands behind the one that counts. That both later loads are
        // counted, 2 and 3, shows that its exception does not end the loading.
        Manager.RemoteConfigDataUpdated += () => throw new InvalidOperationException();
        Set("""{"chatroom_default_room": "park"}""");
        Reload();
        Set("""{"chatroom_default_room": "pier"}""");
        Reload();
        Assert.Equal((3, "pier"), (updates, Data.DefaultRoom));

        // From here Reload must not wait for a load, which it learns from IsRunning. After Resume
        // the waiting settings arrive without another Reload.
        Manager.Dispose();
        Set("""{"chatroom_default_room": "forest"}""");
        Reload();
        Assert.Equal((3, "pier"), (updates, Data.DefaultRoom));

        Manager.Resume();
        Finish(App.Loop.Until(() => Data.DefaultRoom == "forest"));
    }

    [Fact]
    public void A_program_that_runs_for_longer_than_its_account_gets_another()
    {
        Finish(Manager.Initialize(default));
        // One day more than the refresh token lives, so the sign-in made in Start can't be
        // renewed.
        backend.Control.AdvanceClock(backend.Settings.RefreshTokenLife + TimeSpan.FromDays(1));
        Set("""{"chatroom_default_room": "pier"}""");

        Reload();

        Assert.Equal("pier", Data.DefaultRoom);
    }

    [Fact]
    public void A_later_run_has_the_last_settings_also_when_the_service_gives_none()
    {
        // What begins before the first frame counts as work of this test, which would wait for it after the program has ended.
        RunFrames(1);
        Finish(Manager.Initialize(default));
        runtime.Dispose();
        runtime = Start();

        // The settings can't come from the backend now. "beach" must come from the cache of the
        // first run, since a game without settings would say "basic_plaza".
        backend.Control.FailOnce("/settings", status: 404);
        Finish(Manager.Initialize(default));

        Assert.Equal("beach", Data.DefaultRoom);
    }

    [Fact]
    public void Players_are_put_into_groups_while_the_backend_tests_something()
    {
        DataModels.Get<UserSession>().Profile = ProfileManager.Instance.GetOrCreateProfile("00c0ffee-1234-4abc-9def-0123456789ab");
        var branch = new BranchABTest();
        branch.Port<ValueInput<string>>("Guid").Source = new ProfileGuid().Port<ValueOutput<string>>("Guid");
        var tested = 0;
        // Only the exit with index 1 counts. Which exit is taken depends on the guid of the
        // profile, so another guid may need another index.
        branch.MultiExits[1].Next = new ControlInput(_ =>
        {
            tested++;
            return Task.FromResult<ControlOutput?>(null);
        });

        Finish(Manager.Initialize(default));
        Enter();
        Assert.Equal(0, tested);

        Set("""{"ABTestingOn": true}""");
        Reload();
        Enter();
        Assert.Equal(1, tested);

        // Follows the flow by hand: it enters the branch and then whatever hangs on the exit that
        // the branch gives back, if anything does.
        void Enter() => branch.Port<ControlInput>("enter").Enter(default).Result?.Next?.Enter(default);
    }

    [Fact]
    public void A_start_that_is_given_up_does_not_wait_for_a_service_without_an_account()
    {
        runtime.Dispose();
        runtime = Start(signsIn: false);
        using var givenUp = new CancellationTokenSource();

        var start = Manager.Initialize(givenUp.Token);
        RunSeconds(0.5);
        givenUp.Cancel();

        Assert.ThrowsAny<OperationCanceledException>(() => Finish(start));
        Assert.False(Manager.IsRunning);
        // The same log serves both runtimes of this test, so the count covers the one from the
        // constructor too.
        Assert.Equal(3, log.Errors.Count(error => error == "RemoteConfigService is not initialized."));
    }

    /// <summary>
    /// Address, log, sign-in and the counting listener are set anew for each runtime. The caller
    /// disposes the previous one first.
    /// </summary>
    private Runtime Start(bool signsIn = true)
    {
        var started = new Runtime(new RuntimeOptions { CacheFolder = Path.Combine(folder, "cache") });
        BackendAddress.Value = backend.Address;
        ServiceLocator.GetInstance<IInjector>().Register<ILogIt>(log);
        if (signsIn)
        {
            EngineServices.Instance.Initialize(GameConfig.Instance.EnvironmentConfig.EngineEnvironmentName!);
            Finish(EngineServices.Instance.SignInAnonymously());
        }

        Manager.RemoteConfigDataUpdated += () => updates++;
        return started;
    }

    /// <summary>
    /// Replaces the whole file, so a key that is missing in the new text is gone from the settings.
    /// </summary>
    private void Set(string settings)
    {
        Directory.CreateDirectory(Path.Combine(folder, "seed"));
        File.WriteAllText(Path.Combine(folder, "seed/remote-configuration.json"), settings);
    }

    /// <summary>Lets the time to the next load pass, and the load end, if there is one.</summary>
    private void Reload()
    {
        var loaded = new TaskCompletionSource();
        void OnLoaded(ConfigOrigin origin) => loaded.TrySetResult();
        // Listens before the step, or a load that ends within it would be missed. A failed load
        // has to raise the event as well, since a Reload after FailOnce waits for it.
        RemoteConfigService.Instance.FetchCompleted += OnLoaded;
        App.Loop.Step(BetweenLoads);
        if (Manager.IsRunning)
            Finish(loaded.Task);
        RunFrames(2);
        RemoteConfigService.Instance.FetchCompleted -= OnLoaded;
    }
}
