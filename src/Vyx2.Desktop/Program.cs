/*
 * Starts the desktop game: it reads the arguments, chooses the folders, claims the data folder,
 * and hands a callback to DesktopProgram.Run. Only with the claim does it start the program's own
 * backend, in the background, and the callback later connects to it, notes any start problem,
 * queues popups for the moment the game is ready and loads the first scene. At the end the backend
 * is disposed first, then the claim, then the folders, so temporary folders are deleted last.
 */
using System.Data.Common;
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Engine.Desktop.Secrets;
using Engine.Storage;
using LocalBackend;
using Vyx2;
using Vyx2.Desktop;
using Vyx2.Hud;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Core;

ParentConsole.Use();
PatientConsole.Use();
if (args.Contains("--help"))
{
    Console.WriteLine(Arguments.Usage);
    return 0;
}

if (!Arguments.TryParse(args, out var arguments, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(Arguments.Usage);
    return 2;
}

var place = arguments.FindPlace();
using var folders = new PlayFolders(arguments.DataFolder, arguments.Caches.FolderOf(place));
using var claim = new FolderClaim(folders.Data);
// If the claim fails and the other window cannot be shown either, the start goes on, and the
// callback reports VYX2_START_OPEN_ALREADY in the game.
if (!claim.TryTake() && claim.ShowOther(TimeSpan.FromSeconds(10)))
{
    Console.Error.WriteLine($"The game is open already.{(arguments.Forgetful is null ? "" : " Close it, and give this command again.")}");
    // With --until-ready no picture was saved, so a script gets 1.
    return arguments.UntilReady is null ? 0 : 1;
}

if (!arguments.TellsDeveloper && arguments.UntilReady is null)
    ParentConsole.Leave();

var options = new DesktopOptions
{
    Title = place.Host is { } host ? $"Vyx2 – {host}" : "Vyx2",
    IconPath = Path.Combine(AppContext.BaseDirectory, "content/art/splash/window_icon.svg"),
    PictureWhenReady = arguments.UntilReady,
    Claim = claim,
    Runtime = new RuntimeOptions
    {
        Time = TimeProvider.System,
        DataFolder = folders.Data,
        CacheFolder = folders.Cache,
        Secrets = folders.Unwritable is null ? MachineSecrets.Open("Vyx2", Path.Combine(folders.Data, "secrets")) : new MemorySecrets(),
    }.WithGameNames(),
};

if (!Directory.Exists(options.Runtime.ContentFolder))
    return DesktopProgram.Refuse(options, $"The folder {options.Runtime.ContentFolder} is missing.");

using var backend = new GameBackend(arguments.Backend, folders.Data, arguments.HasDeveloperTools);
var caches = Task.CompletedTask;
if (claim.TryTake())
{
    // A failure does not surface here: Connect asks for the address, which starts the backend once
    // more and throws if that fails too.
    backend.StartAhead();
    caches = Task.Run(() => arguments.Caches.MakeRoom(place));
    // Not part of caches, so the wait before the first scene covers MakeRoom but not this
    // deletion.
    _ = caches.ContinueWith(_ => arguments.Caches.DeleteShared(), TaskScheduler.Default);
}

return DesktopProgram.Run(options, () =>
{
    PlayPlace.Current = place;
    Preloader.LoadAhead();
    StartProblem.Found = claim.TryTake() ? Connect() : new StartProblem("VYX2_START_OPEN_ALREADY", folders.Data);
    if (folders.Unwritable is { } folder)
        App.Lifecycle.Ready += () => ForgetfulGamePopup.Open(folder);
    // The pattern matches only if there is a recovery; null, as with a named backend, opens
    // nothing.
    if (StartProblem.Found is null && backend.Recovery is var (damagedFile, restoredFrom))
        App.Lifecycle.Ready += () => DamagedStatePopup.Open(damagedFile, restoredFrom);
    if (StartProblem.Found is null && arguments.Forgetful is { } player)
        App.Lifecycle.Ready += () => PasswordPage.Open(player, backend.OfferPassword(player));
    DeveloperTools.AreOn = arguments.HasDeveloperTools;
    LogItLogger.TellsDeveloper = arguments.TellsDeveloper;
    App.Lifecycle.Ready += () => Log.Info($"Ready after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
    caches.Wait();
    App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
});

StartProblem? Connect()
{
    try
    {
        // Comes first, since it makes room for the backend, too.
        var problem = StorageProblem.Find(folders.Data);
        // Waits for the program's own backend, so its exceptions arrive inside this try.
        BackendAddress.Value = backend.Address;
        GuestKeys.Replace = backend.ReplaceGuestPassword;
        var loop = App.Loop;
        backend.WhenDiskRefuses = () =>
        {
            if (StorageProblem.Find(folders.Data) is not null)
                loop.Post(FullDiskPopup.Open);
        };
        // Runs on a pool thread, hence the post to the loop.
        backend.Damage?.ContinueWith(_ => loop.Post(DamagedStatePopup.AskForNewStart), TaskScheduler.Default);
        // May be a storage problem although the backend runs; the callback then leaves out the
        // recovery and password pages.
        return problem;
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
    {
        Log.Exception(e, "The backend could not start");
        return StorageProblem.Explain(folders.Data);
    }
}
