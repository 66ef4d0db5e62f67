using System.Numerics;
using Engine.Drawing;
using Engine.Skeletons;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Shows the progress of the start in the preloader scene, and a message if the start takes unusually long.</summary>
public sealed class Preloader : Component
{
    private const float FillsInSeconds = 0.15f;

    /// <summary>Seconds until the message appears. Without it the player might wait minutes for a backend that does not answer.</summary>
    private const double SecondsOfPatience = 8;

    private static readonly string[] Pictures =
    [
        "art/splash/img_loadingscreen_background", "art/splash/img_loadingscreen_logo", "art/splash/img_loadingscreen_logo_shadow",
        "art/panels/ribbon", "art/panels/panel", "art/panels/button_yes", "art/panels/button_quiet",
    ];

    private Bootstrapper bootstrapper = null!;
    private double patientUntil;

    /// <summary>The coloured part of the progress bar. Its right edge moves from the left to the right.</summary>
    [Authored]
    private RectTransform Bar { get; set; } = null!;

    /// <summary>The message that the start takes longer than usual.</summary>
    [Authored]
    private SceneObject SlowMessage { get; set; } = null!;

    /// <summary>Starts to decode the first pictures on other threads, before the program needs them.</summary>
    public static void LoadAhead()
    {
        var pictures = App.Resources;
        foreach (var name in Pictures)
            Task.Run(() => pictures.Find<Sprite>(name));
        SkinPacker.GetReady().Detach("The first avatar will take longer");
    }

    protected override void OnStarted()
    {
        bootstrapper = App.Scenes.Find<Bootstrapper>() ?? throw new InvalidOperationException("Bootstrapper object is missing");
        patientUntil = App.Clock.RealTime + SecondsOfPatience;
    }

    protected override void OnFrame()
    {
        var steps = bootstrapper.RegisteredSteps;
        var done = steps.Count == 0 ? 0f : (float)steps.Count(step => step.Status.CurrentState == BootstrapState.Success) / steps.Count;
        var shown = Bar.AnchorMax.X;
        Bar.AnchorMax = new Vector2(shown + (done - shown) * Math.Min(App.Clock.DeltaTime / FillsInSeconds, 1f), 1f);

        // If the start has failed, the player gets another message.
        SlowMessage.SetActive(App.Clock.RealTime >= patientUntil && bootstrapper.Status.CurrentState != BootstrapState.Fail);
    }
}
