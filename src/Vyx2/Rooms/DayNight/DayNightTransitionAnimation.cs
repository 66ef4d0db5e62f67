using Engine.Animation;

namespace Vyx2.Rooms;

/// <summary>Lets animators bring things in for the day or for the night, and take them away again.</summary>
public sealed class DayNightTransitionAnimation : DayNightTransitionBase
{
    private const float SecondsBetweenChecks = 0.1f;

    public bool VisibleAtNight { get; set; }

    public bool VisibleAtDay { get; set; }

    /// <summary>Each has the triggers "appear" and "disappear", and "show" and "hide" for whoever comes later.</summary>
    public List<Animator?> Animators { get; set; } = [];

    /// <summary>What the animators would have moved for whoever comes later.</summary>
    public List<ObjectPosition> FastObjectPositions { get; set; } = [];

    protected override void RefreshDayTime() => DoTransition(fastTransition: false);

    protected override void DoFastTransition()
    {
        DoTransition(fastTransition: true);
        if (!VisibleAtDay && !VisibleAtNight)
            return;

        foreach (var place in FastObjectPositions)
            place.SceneObject.Transform.LocalPosition = IsDay() ? place.DayPosition : place.NightPosition;
    }

    protected override void DoTransition(bool fastTransition) => Animate(fastTransition).Detach("Animators do not follow day and night");

    private async Task Animate(bool isFast)
    {
        foreach (var animator in Animators)
        {
            while (animator is { IsInitialised: false } && animator.IsAlive())
                await App.Loop.Seconds(SecondsBetweenChecks, Lifetime);
            if (!animator.IsAlive())
                return;

            if (VisibleAtDay || VisibleAtNight)
                animator.SetTrigger((isFast, VisibleAtDay ? IsDay() : IsNight()) switch { (false, true) => "appear", (false, false) => "disappear", (true, true) => "show", _ => "hide" });
        }
    }
}
