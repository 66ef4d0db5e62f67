using System.Diagnostics;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Engine.Navigation;
using Engine.Physics;
using Engine.Storage;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using SkiaSharp;

namespace Engine;

/// <summary>The running program with its clock, loop, scenes, input and screen. Only one can run at a time.</summary>
public sealed class Runtime : IDisposable
{
    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan GoodbyeFrame = TimeSpan.FromMilliseconds(10);

    private readonly string temporaryFolder = Path.Combine(Path.GetTempPath(), "runtime-" + Guid.NewGuid().ToString("N"));

    public Runtime(RuntimeOptions? options = null)
    {
        Options = options ?? new RuntimeOptions();
        StaticStates.ResetAll();
        PictureMemory.PrepareAllocator();

        // Without this call, drawing on the processor uses only 20-year-old instructions and takes more than twice the time.
        SKGraphics.Init();
        Platform = Options.Platform;
        Clock = new Clock(Options.Time);
        Loop = new FrameLoop(Clock);

        // Set this early: finalizers may post to the loop of the current program at any moment.
        App.Current = this;
        Layers = new LayerTable(Options.Layers, Options.SortingLayers);
        Resources = new Resources(Options.ContentFolder);
        Scenes = new SceneManager { Source = new SceneFiles(Options.ContentFolder) };
        Input = new InputState(Clock);
        Stage = new Stage(Layers);
        Events = new UIEvents(Input, Clock, Lifecycle);
        Events.RayCasters.Add(new ColliderRayCaster(Physics));
        Gestures = new Gestures(Input, Screen, Events, Lifecycle);
        DataFolder = new Folder(Options.DataFolder ?? Path.Combine(temporaryFolder, "data"));
        CacheFolder = new Folder(Options.CacheFolder ?? Path.Combine(temporaryFolder, "cache"));
        Settings = new Settings(DataFolder.PathOf("settings.json"), Clock);
        Tweens = new TweenPlayer(Clock);
        Audio = new AudioMixer(Clock, Input, Options.SoundGroups);

        Loop.Add(FramePhase.Input, Input.BeginFrame);
        Loop.Add(FramePhase.Input, Events.Update);
        Loop.Add(FramePhase.Input, Gestures.Update);
        Loop.Add(FramePhase.Input, Audio.Advance);
        Loop.Add(FramePhase.Frame, new TriggerWatch(Physics).Update);
        Loop.Add(FramePhase.Tweens, Tweens.Update);
        Loop.Add(FramePhase.Tweens, Events.Fades.Update);
        Loop.Add(FramePhase.Late, Audio.Update);
        Loop.Add(FramePhase.Layout, Layout.ForceAll);
        Loop.Add(FramePhase.Draw, Stage.DrawFrame);
        Loop.Add(FramePhase.EndOfFrame, Settings.SaveWhenDue);
    }

    public RuntimeOptions Options { get; }

    public IPlatform Platform { get; }

    public Clock Clock { get; }

    public FrameLoop Loop { get; }

    public LayerTable Layers { get; }

    /// <summary>Loads the content that comes with the program.</summary>
    public Resources Resources { get; }

    public SceneManager Scenes { get; }

    public InputState Input { get; }

    public UIEvents Events { get; }

    public Gestures Gestures { get; }

    public ScreenInfo Screen { get; } = new();

    public Lifecycle Lifecycle { get; } = new();

    public Stage Stage { get; }

    /// <summary>The folder for files that must outlast the program.</summary>
    public Folder DataFolder { get; }

    /// <summary>The folder for files that can be made or downloaded again.</summary>
    public Folder CacheFolder { get; }

    /// <summary>A folder that is deleted when the program ends.</summary>
    public Folder TemporaryFolder => new(temporaryFolder);

    public Settings Settings { get; }

    public TweenPlayer Tweens { get; }

    public ISecretStore Secrets => Options.Secrets;

    public AudioMixer Audio { get; }

    public PhysicsWorld Physics { get; } = new();

    public NavigationWorld Navigation { get; } = new();

    public Layout Layout { get; } = new();

    public FontTable Fonts { get; } = new(Path.Combine(AppContext.BaseDirectory, "fonts"));

    /// <summary>Tells everyone that the program ends, then destroys the scenes.</summary>
    public void Dispose()
    {
        if (App.Current != this)
            return;

        FinishLastWork();
        Lifecycle.Quit();
        Loop.FinishWork();
        Scenes.DestroyAll();
        Settings.Save();
        Loop.Dispose();
        Fonts.Dispose();
        App.Current = null;
        DeleteTemporaryFolder();
    }

    private void FinishLastWork()
    {
        var work = Lifecycle.Close();
        var waited = Stopwatch.StartNew();
        while (!work.IsCompleted && waited.Elapsed < LongestGoodbye)
        {
            Loop.WaitForWork(GoodbyeFrame);
            Loop.Step(GoodbyeFrame.TotalSeconds, draw: false);
        }
    }

    private void DeleteTemporaryFolder()
    {
        try
        {
            if (Directory.Exists(temporaryFolder))
                Directory.Delete(temporaryFolder, recursive: true);
        }
        catch (IOException e)
        {
            Log.Warning($"{temporaryFolder} could not be removed: {e.Message}");
        }
    }
}
