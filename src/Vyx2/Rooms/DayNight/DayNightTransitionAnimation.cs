using Engine.Animation;

namespace Vyx2.Rooms;

/// <summary>Uses animators to show objects only by day or only by night.</summary>
public sealed class DayNightTransitionAnimation : DayNightTransitionBase
{
    private const float SecondsBetweenChecks = 0.1f;

    public bool VisibleAtNight { get; set; }

    public bool VisibleAtDay { get; set; }

    /// <summary>
    /// Each animator needs the triggers "appear" and "disappear" for the change, and "show" and "hide" to set the state without animation.
    /// </summary>
    public List<Animator?> Animators { get; set; } = [];

    /// <summary>Objects to place directly when a room is entered, because the animations that would move them are skipped then.</summary>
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

            if (!VisibleAtDay && !VisibleAtNight)
                continue;

            var isVisible = VisibleAtDay ? IsDay() : IsNight();
            if (isFast)
                animator.SetTrigger(isVisible ? "show" : "hide");
            else
                animator.SetTrigger(isVisible ? "appear" : "disappear");
        }
    }
}
