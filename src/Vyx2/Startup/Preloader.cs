using System.Numerics;
using Engine.Drawing;
using Engine.Skeletons;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Shows in the preloader scene how far the start is, and when it takes unusually long.</summary>
public sealed class Preloader : Component
{
    private const float FillsInSeconds = 0.15f;

    /// <summary>A backend that never answers is given up only after minutes.</summary>
    private const double SecondsOfPatience = 8;

    private static readonly string[] Pictures =
    [
        "art/splash/img_loadingscreen_background", "art/splash/img_loadingscreen_logo", "art/splash/img_loadingscreen_logo_shadow",
        "art/panels/ribbon", "art/panels/panel", "art/panels/button_yes", "art/panels/button_quiet",
    ];

    private Bootstrapper bootstrapper = null!;
    private double patientUntil;

    /// <summary>Grows from the left edge of its parent to the right.</summary>
    [Authored]
    private RectTransform Bar { get; set; } = null!;

    /// <summary>Tells the player that he is not forgotten.</summary>
    [Authored]
    private SceneObject SlowMessage { get; set; } = null!;

    /// <summary>Lets other threads draw the first pictures while the program gets as far as needing them.</summary>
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

        // A start that has failed says so itself.
        SlowMessage.SetActive(App.Clock.RealTime >= patientUntil && bootstrapper.Status.CurrentState != BootstrapState.Fail);
    }
}
