namespace Vyx2.Rooms;

/// <summary>Switches between day and night by the server's clock, so that all players see the same.</summary>
public abstract class DayNightTransitionBase : Component
{
    public const int EveningStartHour = 18;
    public const int MorningStartHour = 6;

    private DayNightState state;
    private DayNightState previousState;
    private bool isInitialised;

    /// <summary>Seconds between two checks of the time.</summary>
    public float DelayPerDayTimeRefresh { get; set; } = 60f;

    /// <summary>Duration of dusk and dawn in seconds.</summary>
    public float TransitionTime { get; set; } = 5f;

    /// <summary>An object that stays inactive until this component starts.</summary>
    public SceneObject? RootSceneObject { get; set; }

    public bool IsDay() => state == DayNightState.Day;

    public bool IsNight() => state == DayNightState.Night;

    /// <summary>Called when day or night begins.</summary>
    protected virtual void RefreshDayTime()
    {
    }

    /// <summary>Shows the present state without a transition. Called once at the start.</summary>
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
