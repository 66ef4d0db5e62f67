using Engine.Drawing;
using Engine.Input;

namespace Engine;

/// <summary>One running program: its clock, loop, scenes, input and screen. There is one at a time.</summary>
public sealed class Runtime : IDisposable
{
    public Runtime(RuntimeOptions? options = null)
    {
        Options = options ?? new RuntimeOptions();
        StaticStates.ResetAll();
        App.Current = this;

        Platform = Options.Platform;
        Clock = new Clock(Options.Time);
        Loop = new FrameLoop(Clock);
        Layers = new LayerTable(Options.Layers, Options.SortingLayers);
        Scenes = new SceneManager();
        Input = new InputState(Clock);
        Stage = new Stage(Layers);

        Loop.Add(FramePhase.Input, Input.BeginFrame);
        Loop.Add(FramePhase.Draw, Stage.DrawFrame);
    }

    public RuntimeOptions Options { get; }

    public IPlatform Platform { get; }

    public Clock Clock { get; }

    public FrameLoop Loop { get; }

    public LayerTable Layers { get; }

    public SceneManager Scenes { get; }

    public InputState Input { get; }

    public ScreenInfo Screen { get; } = new();

    public Lifecycle Lifecycle { get; } = new();

    public Stage Stage { get; }

    /// <summary>Tells everyone that the program ends, then takes the scenes down.</summary>
    public void Dispose()
    {
        if (App.Current != this)
            return;

        Lifecycle.Quit();
        Scenes.DestroyAll();
        Loop.Dispose();
        App.Current = null;
    }
}
