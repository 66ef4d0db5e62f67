namespace Vyx2.Rooms;

/// <summary>Follows day and night by the server's clock, so that it gets dark for all players at once.</summary>
public abstract class DayNightTransitionBase : Component
{
    public const int EveningStartHour = 18;
    public const int MorningStartHour = 6;

    private DayNightState state;
    private DayNightState previousState;
    private bool isInitialised;

    /// <summary>Seconds between two looks at the clock.</summary>
    public float DelayPerDayTimeRefresh { get; set; } = 60f;

    /// <summary>Seconds that dusk and dawn take.</summary>
    public float TransitionTime { get; set; } = 5f;

    /// <summary>Sleeps until the component starts.</summary>
    public SceneObject? RootSceneObject { get; set; }

    public bool IsDay() => state == DayNightState.Day;

    public bool IsNight() => state == DayNightState.Night;

    /// <summary>It has become day or night.</summary>
    protected virtual void RefreshDayTime()
    {
    }

    /// <summary>Shows the present phase at once, to somebody who has just come.</summary>
    protected virtual void DoFastTransition() => DoTransition(fastTransition: true);

    protected virtual void DoTransition(bool fastTransition)
    {
    }

    protected override void OnStarted()
    {
        RootSceneObject?.SetActive(true);
        FollowTheClock().Detach("Day and night stand still");
    }

    private async Task FollowTheClock()
    {
        while (true)
        {
            state = CurrentServerTime.UtcNow.Hour is >= MorningStartHour and < EveningStartHour ? DayNightState.Day : DayNightState.Night;
            if (!isInitialised)
            {
                (isInitialised, previousState) = (true, state);
                DoFastTransition();
            }

            if (state != previousState)
            {
                previousState = state;
                RefreshDayTime();
            }

            await App.Loop.Seconds(DelayPerDayTimeRefresh, Lifetime);
        }
    }
}
