using System.Data.Common;
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Engine.Desktop.Secrets;
using LocalBackend;
using Vyx2;
using Vyx2.Desktop;
using Vyx2.Hud;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Core;

ParentConsole.Use();
PatientConsole.Use();
if (!Arguments.TryParse(args, out var arguments, out var problem))
{
    Console.Error.WriteLine(problem);
    Console.Error.WriteLine(Arguments.Usage);
    return 2;
}

using var folders = new PlayFolders(arguments.DataFolder, arguments.CacheFolder);
var options = new DesktopOptions
{
    Title = "Vyx2",
    IconPath = Path.Combine(AppContext.BaseDirectory, "content/art/splash/window_icon.svg"),
    PictureWhenReady = arguments.UntilReady,
    Runtime = new RuntimeOptions
    {
        Time = TimeProvider.System,
        DataFolder = folders.Data,
        CacheFolder = folders.Cache,
        Secrets = MachineSecrets.Open("Vyx2", Path.Combine(folders.Data, "secrets")),
    }.WithGameNames(),
};

if (!Directory.Exists(options.Runtime.ContentFolder))
    return DesktopProgram.Refuse(options, $"The folder {options.Runtime.ContentFolder} is missing.");

using var backend = new GameBackend(arguments.Backend, folders.Data, arguments.HasDeveloperTools);
return DesktopProgram.Run(options, () =>
{
    Preloader.LoadAhead();
    try
    {
        BackendAddress.Value = backend.Address;
        GuestKeys.Replace = backend.ReplaceGuestPassword;
        var loop = App.Loop;
        backend.TellOfFullDisk(() => loop.Post(FullDiskPopup.Open));
        StorageProblem.Found = StorageProblem.Find(folders.Data);
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
    {
        Log.Exception(e, "The backend could not start");
        StorageProblem.Found = StorageProblem.Explain(folders.Data);
    }

    if (folders.Unwritable is { } folder)
        App.Lifecycle.Ready += () => ForgetfulGamePopup.Open(folder);
    if (StorageProblem.Found is null && backend.Recovery is var (damagedFile, restoredFrom))
        App.Lifecycle.Ready += () => DamagedStatePopup.Open(damagedFile, restoredFrom);
    DeveloperTools.AreOn = arguments.HasDeveloperTools;
    LogItLogger.TellsDeveloper = arguments.TellsDeveloper;
    App.Lifecycle.Ready += () => Log.Info($"Ready after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
    App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
});
